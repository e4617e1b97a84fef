import type { BlockTable } from '@plovista/core/types';
import { ProductFooter } from './buyBar/ProductFooter';
import { RtwSelectSize } from './buyBar/RtwSelectSize';
import { HowItWorks } from './giftCard/HowItWorks';
import { SendAsGift } from './giftCard/SendAsGift';
import { ProductDescription } from './title/ProductDescription';

/** The parts of a product’s page. */
export const productBlocks: BlockTable = {
  'halvorn/product-description': () => ProductDescription,
  'halvorn/send-as-gift': () => SendAsGift,
  'halvorn/gift-card-how-it-works': () => HowItWorks,
  'halvorn/rtw-select-size': () => RtwSelectSize,
  'plovista/hvn-product-footer': () => ProductFooter,
};
