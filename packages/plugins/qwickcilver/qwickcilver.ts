import { addFilter } from '@plovista/core/hooks/bus';
import { insertBlocks } from '@plovista/core/pages/insertBlocks';
import type { PluginRecord } from '@plovista/core/types';
import { afterRecipient, askForRecipient } from './askForRecipient';
import { giftForm } from './giftForm';

/** A theme's page of a product can be without room for the form. Nobody is refused for fields that are not there. */
let hasForm = false;

function showForm(): void {
  addFilter('inapp-page-data-response', 'qwickcilver-pd', (page, { pageId }) => {
    if (pageId !== 'productDetail') return page;
    const at = page.blocks?.findIndex(({ name }) => name === 'plovista/shopify-product-variation') ?? -1;
    hasForm = at >= 0;
    return hasForm ? insertBlocks(page, [giftForm], { at }) : page;
  });
}

/** Pages of today and of before have an action each that adds to the bag. */
function checkForm(): void {
  addFilter('shopify-add-to-cart-params', 'bold-sub', async (given, { product, ...deps }) => {
    const request = await given;
    const [line, ...others] = request?.lineItems ?? [];
    const gift = askForRecipient(product, deps);
    if (!line || !gift) return undefined;
    const customAttributes = [...(line.customAttributes ?? []), ...gift];
    return { ...request, lineItems: [{ ...line, customAttributes }, ...others] };
  });
  addFilter('plovista-actions', 'qwickcilver', (entries) => {
    const { ADD_TO_CART_V2: add } = entries;
    return add && hasForm ? { ...entries, ADD_TO_CART_V2: afterRecipient(add) } : entries;
  });
}

/** Sells gift cards that reach somebody by e-mail. */
export const qwickcilver: PluginRecord = {
  id: 'qwickcilver',
  name: 'Qwickcilver',
  activate() {
    showForm();
    checkForm();
  },
};
