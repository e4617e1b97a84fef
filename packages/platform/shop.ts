import values from '../../shop.json';

/** The shop's own keys and addresses. A build supplies them as `shop.json`; the one kept here is the demo shop's. */
export const shop = values;
