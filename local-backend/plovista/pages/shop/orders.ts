/*
 * Builds the two order pages, a list and a single order, each leaving its whole content to one
 * demo block.
 */
import { demoBlock, screen } from '../../build';
import type { Page } from '../../page';

export const orderList: Page = () => ({
  title: 'Your orders',
  attributes: { ...screen, renderType: 'normal' },
  blocks: [demoBlock('order-list')],
});

export const orderDetail: Page = () => ({
  title: 'Your order',
  attributes: { ...screen, renderType: 'normal', renderInScroll: true },
  blocks: [demoBlock('order-detail')],
});
