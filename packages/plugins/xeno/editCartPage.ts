import { insertBlocks } from '@plovista/core/pages/insertBlocks';
import { getUser } from '@plovista/core/services/user';
import { isTrueOrOne } from '@plovista/core/switches';
import type { BlockRecord, InAppPageRecord } from '@plovista/core/types';
import { getCheckout } from '@plovista/shopify/data/cart/stored/storedCart';
import { addAttributes, without } from './editBlocks';
import { percentage } from './memberPrice';
import { isMember } from './members';
import { findPlan } from './planLines';
import type { XenoSettings } from './settings';

/** Of a line, in either shape that bags have. */
const variant = '(blockItem.node.variant || blockItem.node.merchandise)';
const total = `blockItem.node.quantity * ${variant}.price.amount`;
const isPlan = `${variant}.product.productType === "membership"`;
const saving = `Math.round(${total} - (${total} * (1 - ${percentage} / 100)).toFixed(2))`;

const lineTexts = {
  displayQuantity: `{{${isPlan} ? "0" : "1"}}`,
  specialText: `{{${isPlan} || !Number(${percentage}) ? "" : "Insider member discount is " + currencyHelper(${saving}, ${variant}.price.currencyCode)}}`,
  productType: `{{${variant}.product.productType}}`,
};

const wayToPlans: BlockRecord = {
  name: 'plovista/marivo-insider-button',
  clientId: 'marivo-insider-button-cart',
  attributes: { type: 'cart_button', plovistaAction: { action: 'OPEN_MARIVO_INSIDER_PAGE_CART' } },
};

/** Tells members in the bag what they save, and leads others to the plans. */
export function editCartPage(page: InAppPageRecord, settings: XenoSettings): void {
  const isIn = isMember(getUser(), settings);
  const insider = isIn || Boolean(findPlan(getCheckout()));
  const card = page.blocks?.find(({ clientId }) => clientId === 'cart-card');
  addAttributes(card, { insider, ...lineTexts });

  const footer = page.stickyFooter;
  if (!footer?.blocks) return;
  if (isIn) footer.blocks = without(footer.blocks, 'marivo-insider-button-cart');
  else if (isTrueOrOne(settings.showMembershipPageButtonOnCart))
    insertBlocks(page, [wayToPlans], { area: 'stickyFooter', at: 0 });
}
