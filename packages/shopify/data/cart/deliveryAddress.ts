import type {
  CartDeliveryAddressInput,
  CartSelectableAddressInput,
} from '@shopify/hydrogen-react/storefront-api-types';

/** An address as a cart takes it, as the one to deliver to. What else the record holds stays here. */
export function toCartAddress(address: CartDeliveryAddressInput): CartSelectableAddressInput {
  const { address1, address2, city, company, countryCode, firstName, lastName, phone, provinceCode, zip } =
    address;
  const deliveryAddress = {
    address1,
    address2,
    city,
    company: company || undefined,
    countryCode,
    firstName,
    lastName,
    phone,
    provinceCode,
    zip,
  };
  return { address: { deliveryAddress }, selected: true, oneTimeUse: false };
}
