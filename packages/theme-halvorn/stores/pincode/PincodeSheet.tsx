/*
 * Holds the search for the nearest store in a modal that rises from the bottom. One flag in the
 * app state, showPincodeModal, opens it from anywhere, and close clears it. StorePincodeFill sits
 * outside the modal, so it looks for a known pincode while the sheet is still closed. What a
 * search finds goes on to reportPincodeSearch.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { setAppState, useAppState } from '@plovista/core/state/appState';
import { createLastMounted } from '@plovista/core/state/createLastMounted';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { ScrollView, StyleSheet, View } from 'react-native';
import { mediaOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { BrowseStore } from '../nearby/BrowseStore';
import { NearestStoreTitle } from '../nearby/NearestStoreTitle';
import { NearestStoreSearch } from '../search/NearestStoreSearch';
import { reportPincodeSearch } from './reportPincodeSearch';
import { StorePincodeFill } from './StorePincodeFill';

const { color, spacing } = HvnStyleTokens;

/** Several pages hold the sheet. Only the one that came last may show it. */
const useIsMountedLast = createLastMounted();

/**
 * Clears the shared flag, which closes the sheet for all pages at once. Were it kept per sheet,
 * another one could open as soon as it came to be the last.
 */
const close = () => setAppState('showPincodeModal', false);

/** Finds the nearest store, over whatever page the shopper is on. */
export function PincodeSheet({ onAction }: Pick<BlockViewProps, 'onAction'>) {
  // A flag that nobody has set yet counts as closed.
  const isOpen = useAppState((state) => state.showPincodeModal === true);
  // Each mounted sheet sees the same flag, so without this check they would open on top of each
  // other. With two sheets and a toolbar button on one page, three are mounted and one shows.
  const isMountedLast = useIsMountedLast();
  const { url: banner } = mediaOf('nearest_store_block_banner');
  return (
    <>
      <StorePincodeFill />
      <AppModal
        isVisible={isOpen && isMountedLast}
        outlivesPage
        onClose={close}
        placement="bottom"
        dim={0.8}
        label="Find your nearest store"
      >
        <ScrollView keyboardShouldPersistTaps="handled" bounces={false}>
          {banner ? <UrlImage uri={banner} resizeMode="cover" style={styles.banner} /> : null}
          <View style={styles.content}>
            <NearestStoreTitle />
            <NearestStoreSearch
              isWhiteBackground
              outlivesPage
              onFound={(found) => void reportPincodeSearch(found)}
            />
            <BrowseStore onAction={onAction} isWhiteBackground />
          </View>
        </ScrollView>
        <CloseButton
          size={20}
          color={color.white}
          onPress={close}
          style={styles.close}
          testID="close-stores"
        />
      </AppModal>
    </>
  );
}

/**
 * The close button lies outside the ScrollView and is placed absolutely, so it stays in its corner
 * while the content scrolls beneath it.
 */
const styles = StyleSheet.create({
  banner: { width: '100%', height: 280 },
  content: { gap: spacing.md, padding: spacing.md, paddingBottom: spacing.lg },
  close: {
    position: 'absolute',
    top: spacing.base,
    end: spacing.base,
    borderRadius: 22,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});
