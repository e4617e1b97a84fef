import type {
  CartDeliveryAddressInput,
  CartSelectableAddressInput,
  CountryCode,
} from '@shopify/hydrogen-react/storefront-api-types';

/** A customer's own address has the country's code as any text. */
export type DeliveryAddress = Omit<CartDeliveryAddressInput, 'countryCode'> & { countryCode?: string | null };

/** An address as a cart takes it, as the one to deliver to. What else the record holds stays here. */
export function toCartAddress(address: DeliveryAddress): CartSelectableAddressInput {
  const { address1, address2, city, company, countryCode, firstName, lastName, phone, provinceCode, zip } =
    address;
  const deliveryAddress = {
    address1,
    address2,
    city,
    company: company || undefined,
    countryCode: countryCode as CountryCode | null | undefined,
    firstName,
    lastName,
    phone,
    provinceCode,
    zip,
  };
  return { address: { deliveryAddress }, selected: true, oneTimeUse: false };
}
