/*
 * Draws one saved address with buttons to make it the default, edit it or delete it. Setting the
 * default and deleting run through one function that notes the running action, awaits it and
 * reloads the list if it succeeded. That note drives the spinner on one button and locks the
 * other, while editing only sends an action with the address.
 */
import type { OnAction } from '@plovista/app/types';
import { askToDelete } from '@plovista/shopify/hooks/address/askToDelete';
import type { useAddressActions } from '@plovista/shopify/hooks/address/useAddressActions';
import { Button } from '@plovista/ui/buttons/Button';
import type { MailingAddress } from '@shopify/hydrogen-react/storefront-api-types';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { StartText } from '../text/StartText';

interface SavedAddressCardProps {
  address: MailingAddress;
  /** Whether it is the one that comes first. */
  defaultAddress: boolean;
  /**
   * The keys of this object name the actions that a card can run, and the running state is typed
   * by them.
   */
  actions: ReturnType<typeof useAddressActions>;
  /**
   * Awaited after a change, so the button stays busy until the list has been reloaded.
   */
  refetch: () => Promise<unknown>;
  onAction?: OnAction;
}

/** What follows the name; a line shows only when its first part is known. */
const linesOf = ({ address1, address2, city, province, country, zip, phone }: MailingAddress) =>
  [
    [address1],
    [address2],
    province ? [city, ', ', province] : [city],
    zip ? [country, '-', zip] : [country],
    phone ? ['Phone: ', phone] : [],
  ].filter(([first]) => first);

export function SavedAddressCard({
  address,
  defaultAddress,
  actions,
  refetch,
  onAction,
}: SavedAddressCardProps) {
  // Holds the name of the action under way, or undefined when the card is idle.
  const [running, setRunning] = useState<keyof typeof actions>();

  const change = async (name: keyof typeof actions) => {
    setRunning(name);
    // A falsy result means that nothing changed, so the list is not loaded again.
    if (await actions[name](address.id)) await refetch();
    setRunning(undefined);
  };

  // The address lines come as arrays of parts: Oslo without a province gives one part, and Norway
  // with zip 0150 gives 'Norway', '-', '0150'. Deleting waits for the callback given to
  // askToDelete, with an empty text where the first address line is missing. Editing passes the
  // whole address under pageData.node.
  return (
    <View style={styles.card}>
      {defaultAddress && (
        <View style={styles.tag}>
          <StartText size="sm" color="#FFFFFF">
            Default
          </StartText>
        </View>
      )}
      <StartText fontFamily="medium" style={defaultAddress && styles.besideTag}>
        {[address.firstName, address.lastName]}
      </StartText>
      {linesOf(address).map((parts, index) => (
        <StartText key={index}>{parts}</StartText>
      ))}
      <View style={styles.buttons}>
        {!defaultAddress && (
          <Button
            title="Set as default"
            size="sm"
            isOutline
            color="#212121"
            isLoading={running === 'setDefaultAddress'}
            disabled={running === 'deleteAddress'}
            onPress={() => void change('setDefaultAddress')}
          />
        )}
        <Button
          title="Edit"
          size="sm"
          isOutline
          color="#212121"
          onPress={() =>
            void onAction?.({
              action: 'EDIT_SHIPPING_ADDRESS_CUSTOMER',
              params: { pageData: { node: address } },
            })
          }
        />
        <Button
          title="Delete"
          size="sm"
          isOutline
          color="#212121"
          isLoading={running === 'deleteAddress'}
          disabled={running === 'setDefaultAddress'}
          onPress={() => askToDelete(address.address1 ?? '', () => void change('deleteAddress'))}
        />
      </View>
    </View>
  );
}

/**
 * The tag lies over the card's top end corner, outside the normal flow, so besideTag keeps the
 * name 56 clear of it. The start and end properties swap sides in right-to-left layouts, and the
 * hidden overflow trims the tag to the card's rounded corner.
 */
const styles = StyleSheet.create({
  card: { padding: 16, borderWidth: 1, borderColor: '#E8ECF4', borderRadius: 8, overflow: 'hidden' },
  tag: {
    position: 'absolute',
    top: 0,
    end: 0,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderBottomStartRadius: 8,
    backgroundColor: '#1E232C',
  },
  besideTag: { marginEnd: 56 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8, marginTop: 16 },
});
