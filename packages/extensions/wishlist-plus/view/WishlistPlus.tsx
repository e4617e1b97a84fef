import { useMissedTaps } from '@plovista/app/navigation/SecondTapShield';
import type { BlockViewProps } from '@plovista/app/types';
import { StatusLayout } from '@plovista/app/ui/StatusLayout';
import { useAppStorage } from '@plovista/core/state/appStorage';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { ProductList } from '@plovista/shopify/blocks/products/ProductList';
import { useUser } from '@plovista/shopify/hooks/login/useUser';
import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { isListUnread, useSavedItems } from '../savedItems';
import { readListAgain } from '../session';
import { DeleteList, ShareList } from '../wholeList';
import { ClearListModal } from './ClearListModal';
import { ConfirmationModal } from './ConfirmationModal';
import { NothingSaved } from './NothingSaved';
import { SaveListModal } from './SaveListModal';
import { type ShareDetails, ShareListModal } from './ShareListModal';
import { WishlistHeader } from './WishlistHeader';

/**
 * Kept outside the component, so that each render passes the same object.
 */
const referrer = { name: 'wishlist', type: 'product-list', title: 'Wishlist' };

/** An iPhone shows no sheet while another one closes, in milliseconds. */
const sheetDelay = Platform.OS === 'ios' ? 400 : 0;

/** Products that are taken off leave at once. Only new ones are a reason to ask the shop again. */
function useListedIds(ids: string[]): string[] {
  const [listed, setListed] = useState(ids);
  // With [1, 2] listed, [2] keeps the old array and thus the old query, while [2, 3] replaces it.
  // The product that has left is then filtered out in beforeProductRender.
  if (ids.every((id) => listed.includes(id))) return listed;
  // Set while rendering, which React allows for a component's own state: it renders again at once,
  // and that pass stops at the line above, as the new ids are all listed.
  setListed(ids);
  return ids;
}

/**
 * A single value, so two sheets are never asked for at the same time.
 */
type Dialog = 'share' | 'clear' | 'confirm' | 'save';

/** The shopper's wish list, with what can be done with all of it. */
export function WishlistPlus({ onAction, BlockItemRender }: BlockViewProps) {
  const { user } = useUser();
  const count = useAppStorage((state) => state.saved_items_count);
  const productIds = useSavedItems().map((id) => `gid://shopify/Product/${id}`);
  const listedIds = useListedIds(productIds);
  const [dialog, setDialog] = useState<Dialog>();
  const close = () => setDialog(undefined);
  const isEmpty = productIds.length === 0;
  // Counts only while the list is empty. Ids that are on the phone are shown even if the last
  // reading failed.
  const isUnread = isListUnread.useValue();
  const [isReading, readAlone] = useSingleRun();
  const readAgain = () => void readAlone(readListAgain);
  useMissedTaps(productIds.length);

  const share = ({ recipientEmail, senderName }: ShareDetails) => {
    void ShareList(recipientEmail, senderName);
    close();
  };
  const askFirst = () => {
    close();
    // On iOS the confirmation waits 400 ms for the first sheet to go. Elsewhere it is set right
    // after close() in the same handler, and the later value wins.
    if (sheetDelay) setTimeout(() => setDialog('confirm'), sheetDelay);
    else setDialog('confirm');
  };
  // DeleteList empties the list before its request is answered, so the page doesn't wait for the
  // service.
  const clear = () => {
    close();
    void DeleteList();
  };
  const logIn = () => {
    close();
    void onAction?.({ action: 'OPEN_INAPP_PAGE', pageId: 'LoginOptions' });
  };
  // Closes when the logout has ended, whether it succeeded or failed.
  const logOut = () => onAction?.({ action: 'LOGOUT' }).finally(close);

  // An empty list has three faces: being read, failed with a way to retry, or truly empty. The
  // dialogs about the whole list also need a product in it, so they vanish when the last one goes,
  // while the one about the login does not.
  return (
    <View style={styles.page}>
      <WishlistHeader
        user={user}
        wishlistLength={count}
        onShare={() => setDialog('share')}
        onOptions={() => setDialog('clear')}
        onUserProfile={() => setDialog('save')}
      />
      {isEmpty && (isUnread || isReading) ? (
        <StatusLayout loading={isReading} error={isUnread} onErrorRetry={readAgain} onAction={onAction} />
      ) : isEmpty ? (
        <NothingSaved onAction={onAction} />
      ) : (
        <ProductList
          productIds={listedIds}
          beforeProductRender={(products) => products.filter(({ node }) => productIds.includes(node.id))}
          surface="wishlist"
          referrer={referrer}
          disablePagination
          onAction={onAction}
          BlockItemRender={BlockItemRender}
          flashListProps={{ showsHorizontalScrollIndicator: false, contentContainerStyle: styles.products }}
        />
      )}
      <ShareListModal
        isVisible={dialog === 'share' && !isEmpty}
        onClose={close}
        onShare={share}
        name={String(user?.displayName ?? '')}
      />
      <ClearListModal isVisible={dialog === 'clear' && !isEmpty} onClose={close} onClear={askFirst} />
      <ConfirmationModal isVisible={dialog === 'confirm' && !isEmpty} onClose={close} onConfirm={clear} />
      <SaveListModal visible={dialog === 'save'} onClose={close} onLogin={logIn} onLogout={logOut} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#FFFFFF' },
  products: { paddingBottom: 24 },
});
