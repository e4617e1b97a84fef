/*
 * Shows the shopper's pincode, or an invitation to find a store, and opens the sheet by setting
 * the flag in the app state. The PincodeSheet beside the button reads that flag, and its
 * StorePincodeFill may supply the very pincode that the button then shows.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { setAppState, useAppState } from '@plovista/core/state/appState';
import { createPagePartStore, PageStateProvider } from '@plovista/core/state/pageState';
import { isTrue } from '@plovista/core/switches';
import { StyleSheet } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { RegularText } from '../../ui/RegularText';
import { PincodeSheet } from './PincodeSheet';

const { color, spacing } = HvnStyleTokens;

/**
 * Gives the sheet a page state of its own, so a search in it leaves the state of the page around
 * the toolbar alone. It is a function outside the component, so it stays the same one from render
 * to render.
 */
const searchState = () => createPagePartStore({ pageId: 'toolbar-pincode' });

/**
 * Where the shopper looks for a store, in a page's header. It opens the search for one, and brings that along: an iPhone
 * shows no sheet of a screen that lies below.
 */
export function ToolbarPincode({ attributes, onAction }: BlockViewProps<{ showInBlack?: boolean }>) {
  // Follows the app state, so the label changes from FIND A STORE to, say, 400050 as soon as a
  // pincode is known.
  const pincode = useAppState((state) => state.storePincode);
  const ink = isTrue(attributes.showInBlack) ? color.pagination2 : color.white;
  return (
    <>
      <GuardedTouchable onPress={() => setAppState('showPincodeModal', true)} style={styles.button}>
        {pincode ? <Icon name="map-pin" size={14} color={ink} /> : null}
        <RegularText size="mini" color={ink}>
          {pincode ? String(pincode) : 'FIND A STORE'}
        </RegularText>
      </GuardedTouchable>
      <PageStateProvider createStore={searchState}>
        <PincodeSheet onAction={onAction} />
      </PageStateProvider>
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.nano,
    paddingHorizontal: spacing.nano,
    marginEnd: spacing.small,
  },
});
