/*
 * Lays out the content of the address modal: a button for a new address, a notice with a reload
 * button when the addresses could not be read, and a horizontal strip of cards. The list and its
 * loading state come from the caller. Each card asks `useAddressItem` about its own address and
 * gets selecting, editing and the default mark from it. Adding and editing toggle the modal before
 * they go on; selecting does not toggle it here.
 */
import type { OnAction } from '@plovista/app/types';
import { AddressCard } from '@plovista/ui/address/AddressCard';
import { Button } from '@plovista/ui/buttons/Button';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { SavedAddressNode } from '../../hooks/address/addressRecord';
import { useAddressItem } from '../../hooks/address/useAddressItem';

/**
 * Only the two callbacks are required. With the rest left out there are no cards, no separator and
 * no notice.
 */
export interface AddressModalContentProps {
  toggleAddressModal: () => void;
  addressList?: { node: SavedAddressNode }[];
  /** Whether the addresses could not be read; `reload` reads them again. */
  isBookMissing?: boolean;
  /**
   * Shows on the Reload button alone, so it changes nothing visible while `isBookMissing` is
   * false.
   */
  isLoading?: boolean;
  reload?: () => Promise<void>;
  openAddAddress: () => void;
  onAction?: OnAction;
  defaultAddressID?: string;
}

/** The customer's addresses side by side, to choose one for the order, and the way to a new one. */
export function AddressModalContent({
  toggleAddressModal,
  addressList = [],
  isBookMissing = false,
  isLoading = false,
  reload,
  openAddAddress,
  onAction,
  defaultAddressID,
}: AddressModalContentProps) {
  // The notice and the cards do not exclude each other: addresses that are in the list stay on
  // show even when `isBookMissing` is set.
  return (
    <View style={styles.content}>
      <Button
        title="Add New Address"
        size="lg"
        color="#1E232C"
        onPress={() => {
          // The modal goes first, so that it is not left open when the address form appears. This
          // is a toggle, not a close: calling it twice for one press would bring the modal back.
          toggleAddressModal();
          openAddAddress();
        }}
      />
      {isBookMissing && (
        <View style={styles.missing}>
          <ThemeText accessibilityRole="alert">Your addresses could not be loaded</ThemeText>
          <Button
            title="Reload"
            size="sm"
            isOutline
            color="#1E232C"
            isLoading={isLoading}
            onPress={() => void reload?.()}
          />
        </View>
      )}
      {addressList.length > 0 && <View style={styles.separator} testID="address-separator" />}
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip}>
        {addressList.map(({ node }) => (
          <AddressModalCard
            key={node.id}
            address={node}
            toggleModal={toggleAddressModal}
            onAction={onAction}
            defaultAddressID={defaultAddressID}
          />
        ))}
      </ScrollView>
    </View>
  );
}

interface AddressModalCardProps {
  toggleModal: () => void;
  address: SavedAddressNode;
  onAction?: OnAction;
  defaultAddressID?: string;
}

/**
 * A component of its own because each address needs its own `useAddressItem`; calling the hook
 * inside `map` would break React's rules once the number of addresses changes. It also keeps the
 * loading state to the card concerned.
 */
function AddressModalCard({ toggleModal, address, onAction, defaultAddressID }: AddressModalCardProps) {
  const { selectAddress, editAddress, addressSelectLoading, isDefault } = useAddressItem({
    address,
    onAction,
    defaultAddressID,
  });
  // Filtering before joining avoids stray spaces: a first name `Asha` without a last name gives
  // `Asha`, and no names at all give an empty string.
  return (
    <AddressCard
      name={[address.firstName, address.lastName].filter(Boolean).join(' ')}
      formattedAddress={address.formatted}
      isDefault={isDefault}
      addressSelectLoading={addressSelectLoading}
      onPress={() => void selectAddress()}
      onEdit={() => {
        // Same order as for a new address: the modal is toggled before editing starts.
        toggleModal();
        editAddress();
      }}
    />
  );
}

/**
 * The negative margin of `strip` cancels the padding of `content`, so cards can scroll across the
 * full width. Both are 16 and have to change together.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingBottom: 16 },
  missing: { alignItems: 'center', gap: 12, marginTop: 16 },
  separator: { height: StyleSheet.hairlineWidth, marginTop: 16, backgroundColor: '#CED4DA' },
  strip: { marginTop: 16, marginHorizontal: -16, paddingHorizontal: 16 },
});
