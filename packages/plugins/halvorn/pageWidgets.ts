import { addFilter } from '@plovista/core/hooks/bus';
import type { InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { serviceUrl } from '@plovista/platform/endpoints';
import { shop } from '@plovista/platform/shop';

/** Has a block show more than its page says, wherever that page has the block. */
function completeBlock(inPage: string, clientId: string, attributes: UnknownRecord): void {
  const complete = (page: InAppPageRecord, { pageId }: { pageId: string }): InAppPageRecord => {
    const block = pageId === inPage && page.blocks?.find((candidate) => candidate.clientId === clientId);
    if (block) block.attributes = { ...block.attributes, ...attributes };
    return page;
  };
  addFilter('inapp-page-data-response', 'response-data', complete);
}

/** The settings that say in how many days a maker's garments leave. */
const shippingDays = {
  'Halvorn Company': 'hvn_esimated_shipping_days',
  ardence_: 'ardence_esimated_shipping_days',
  Vantrel: 'vantrel_esimated_shipping_days',
  Lumivo: 'lumivo_esimated_shipping_days',
};

const shipBy = `<%
  const setting = ${JSON.stringify(shippingDays)}[blockItem.node.variant.product.vendor];
  const days = setting && plugins['halvorn-${shop.projectId}'].settings[setting];
  if (days) echo('Ship by ' + dayjs().add(days, 'day').format('MMM DD YYYY'));
%>`;

/** Tells in the bag when each garment leaves. */
export const addWidgetinCartPage = () =>
  completeBlock('cartPageCheckout', 'cart-card', { aditionalInfo: shipBy });

const variant = 'blockItem.node.lineItems?.edges?.[0]?.node?.variant';
const someGarment = `${serviceUrl('shopify')}/files/white-shirt-400x500.jpg`;

/** Gives an order whose first garment is not sold any more a picture all the same. */
export const addWidgetinOrderListPage = () =>
  completeBlock('OrderList', 'order-list-card', {
    featureImg: `{{${variant} ? ${variant}.image?.url : '${someGarment}'}}`,
  });
