/*
 * Builds the page of saved products from a single demo block.
 */
import { demoBlock, screen } from '../../build';
import type { Page } from '../../page';

export const wishList: Page = () => ({
  title: 'Saved for later',
  attributes: { ...screen, renderType: 'normal' },
  blocks: [demoBlock('wish-list')],
});
