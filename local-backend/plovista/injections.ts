import { injectBlocks, injection } from '../../shop/plugins/injectBlocks';

/** What plug-ins and the theme bring, and no page has. A block whose plug-in is off draws nothing. */
export const injections = [
  ...injectBlocks.block_list,
  injection('Permissions for a video call', true, 'gumstackVideoCallPage', '0', 'call-permissions'),
  injection('Delivery date', true, 'productDetail', '8', 'delivery-date'),
  injection('Promises', true, 'productDetail', '14', 'garment-promises'),
];
