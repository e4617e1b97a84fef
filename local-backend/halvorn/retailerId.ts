import { numberIn } from '../shopify/ids';

/** How the retailer names a customer or an order. */
export const retailerId = ({ id }: { id: string }): string => `IN-${numberIn(id)}`;
