/*
 * Shows a logged-in customer's shipping address and offers the saved ones in a modal. The wrapper
 * decides by the login whether anything is drawn. The inner component then takes the address line
 * from the block data or the cart, and the modal's visibility, list and callbacks from
 * `useAddress`.
 */
import type { BlockViewProps } from '@plovista/app/types';
import ChooseAddress from '@plovista/ui/address/ChooseAddress';
import { useCart } from '../../data/cart/shown/useCart';
import { useAddress } from '../../hooks/address/useAddress';
import { useUser } from '../../hooks/login/useUser';
import { AddressModalContent } from './AddressModalContent';

interface ShippingAddress {
  address1?: string | null;
  address2?: string | null;
  city?: string | null;
}

type Props = Pick<BlockViewProps, 'blockData' | 'onAction'>;

/** Says where the order of a customer goes, and lets them change it. Guests have no addresses to choose from. */
export const AddressChooserModalWrapper = (props: Props) =>
  useUser().isLoggedin ? <AddressChooser {...props} /> : null;

/**
 * With no part filled in, the result is an empty string instead of the two spaces that joining
 * would leave. A part missing among others keeps its separator: `12 Hill Road` and `Pune` without
 * a second line are joined by two spaces.
 */
function asText({ address1, address2, city }: ShippingAddress): string {
  const lines = [address1 ?? '', address2 ?? '', city ?? ''];
  return lines.some(Boolean) ? lines.join(' ') : '';
}

/**
 * Kept apart from the wrapper so that the cart and address hooks run only for a logged-in
 * customer; hooks may not be called conditionally within one component.
 */
function AddressChooser({ blockData, onAction }: Props) {
  // The cast checks nothing at run time. A `null` address counts like a missing one: the cart's is
  // tried next, then an empty object.
  const { shippingAddress } = (blockData ?? {}) as { shippingAddress?: ShippingAddress | null };
  // A cart has the address in its data only in the older shape.
  const { cart } = useCart();
  const address = useAddress({ onAction });
  return (
    <ChooseAddress
      currentAddress={asText(shippingAddress ?? cart.shippingAddress ?? {})}
      title={'Choose an \naddress'}
      isModalVisible={address.isAddressModalVisible}
      setModalVisible={address.setAddressModalVisible}
    >
      <AddressModalContent
        toggleAddressModal={address.toggleAddressModal}
        addressList={address.addressList}
        isLoading={address.isAddressLoading}
        isBookMissing={address.isBookMissing}
        reload={address.fetchAddresses}
        openAddAddress={address.openAddAddress}
        onAction={onAction}
        defaultAddressID={address.defaultAddressID}
      />
    </ChooseAddress>
  );
}
