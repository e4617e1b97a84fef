import { useDataSourceV2 } from '@plovista/core/dataSources/queries';
import { valueAt } from '@plovista/core/dataSources/values';
import { useUser } from '@plovista/core/services/user';
import type { Customer } from '@shopify/hydrogen-react/storefront-api-types';

/** The customer's address book, beside the state of the query. */
export function useAddressList() {
  const { user } = useUser();
  const [query, { item: customer }] = useDataSourceV2<Pick<Customer, 'addresses' | 'defaultAddress'> | null>({
    dataSource: {
      source: 'shopify',
      methodName: 'customerAddressList',
      // For a guest, the shop answers that there is no customer.
      params: { ...user, accessToken: user?.accessToken ?? '' },
      dataExtractor: (response) => valueAt(response, 'data.data.customer'),
    },
    enabled: true,
  });
  return {
    ...query,
    addressList: customer?.addresses.edges.map(({ node }) => node) ?? [],
    defaultAddressId: customer?.defaultAddress?.id,
  };
}
