import values from '../../shop.json';

/**
 * The shop's own keys, tokens, addresses and the ids of its products, collections and blogs. A build supplies them
 * as `shop.json`, with the same members; the one kept here is the demo shop's.
 */
export const shop = values;
