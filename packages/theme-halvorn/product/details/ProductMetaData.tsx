/*
 * Gathers what the catalogue, the shop's settings and the retailer's backend say of a garment and
 * deals it out to accordions. The product is read from the block's data, then fabricOf and the
 * helpers of detailedProduct turn its metafields into plain strings or undefined. The weave's
 * description arrives later through a hook and causes another drawing. A section that depends on
 * the catalogue is left out when there is nothing for it.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { valueAt } from '@plovista/core/dataSources/values';
import { useFresh } from '@plovista/core/hooks/drawing';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { useEffect, useState } from 'react';
import { settings } from '../../settings';
import { HvnText } from '../../ui/HvnText';
import {
  type DetailedProduct,
  deliveryDay,
  detail,
  fitOf,
  makeOf,
  washCareOf,
  weightOf,
} from './detailedProduct';
import type { FabricDetails } from './FabricSection';
import { getWeaveDescription } from './getWeaveDescription';
import { ProductDetailsAccordion } from './ProductDetailsAccordion';

/**
 * Makes '' of whatever is not a string, so that settings can be joined and answers tested without
 * further checks.
 */
const text = (value: unknown): string => (typeof value === 'string' ? value : '');

/** What the retailer's backend says of a weave; nothing as long as it has not answered. */
function useWeaveDescription(weave: string | undefined): string | undefined {
  // The weave is kept beside its description so that an answer can be matched to the weave now
  // shown.
  const [known, setKnown] = useState<{ weave: string; description: string }>();
  useEffect(() => {
    if (!weave) return;
    let isCurrent = true;
    // No catch is needed, as getWeaveDescription resolves with the error when it fails. An answer
    // without a description becomes '' and is not stored.
    void getWeaveDescription(weave).then((answer) => {
      const description = text(valueAt(answer, 'weave.description'));
      if (isCurrent && description) setKnown({ weave, description });
    });
    // Drops an answer that comes after the weave has changed. Otherwise a slow answer for Oxford
    // could replace that of Hopsack, and the comparison below would then hide both.
    return () => {
      isCurrent = false;
    };
  }, [weave]);
  // Right after a change of weave the state still holds the former one, and this keeps its
  // description from showing under the new name.
  return known && known.weave === weave ? known.description : undefined;
}

function fabricOf(product: DetailedProduct, weaveDescription?: string): FabricDetails | undefined {
  const weave = {
    title: detail(product, 'custom_weave'),
    description: detail(product, 'custom_weave_description'),
    image: detail(product, 'custom_weave_image_url'),
  };
  const weight = weightOf(product);
  // Weave and weight are objects, which are truthy even with nothing in them. They are set to
  // undefined when empty, or the check at the end would always find some fabric.
  const fabric: FabricDetails = {
    weaveData: Object.values(weave).some(Boolean) ? weave : undefined,
    globalMetaComposition: detail(product, 'global_meta_composition'),
    weightcategory: weight ? { title: 'Weight', value: weight } : undefined,
    globalMetaWeave: detail(product, 'global_meta_weave'),
    weaveDescription,
    millName: detail(product, 'global_meta_Mill_Name'),
    millDescription: detail(product, 'global_meta_Mill_Description'),
    washCareHtml: washCareOf(product),
    stretch: detail(product, 'global_meta_Stretch'),
  };
  return Object.values(fabric).some(Boolean) ? fabric : undefined;
}

/** Who made and who sells it, as the shop's settings word it. */
const readMaker = () =>
  (['country_of_origin', 'manufactured_and_sold', 'address_pdp', 'support_email'] as const)
    .map((name) => text(settings[name]))
    .join('');

/** What there is to know of a garment, in sections that unfold. */
export function ProductMetaData({ blockData }: BlockViewProps) {
  const product: DetailedProduct | undefined = readProduct(blockData)?.node;
  const weaveDescription = useWeaveDescription(product && detail(product, 'global_meta_weave'));
  const maker = readMaker();
  const promise = text(settings.delivery_timeline);
  const hasReturnPolicy = Boolean(settings.alterationRefundExchange);
  // parseInt reads leading digits, so '7 days' counts as 7. Text without them gives undefined,
  // which leaves the delivery section out.
  const day = useFresh(() => deliveryDay(product && detail(product, 'custom_product_tat')));
  // This stands below the hooks because React needs the same hooks in the same order at every
  // drawing.
  if (!product || product.productType === 'Gift Card') return null;

  // The fit need not be among these: fitOf answers only for ready-to-wear tags, and for those
  // makeOf already gives 'Ready-Made', which opens the section.
  const garment = {
    html: detail(product, 'product_details_product_note'),
    sizeFitDescription: detail(product, 'custom_size_fit_description'),
    productTypeValue: makeOf(product),
  };
  const fabric = fabricOf(product, weaveDescription);
  return (
    <>
      {Object.values(garment).some(Boolean) && (
        <ProductDetailsAccordion title="Product Details" {...garment} fit={fitOf(product)} />
      )}
      {fabric && <ProductDetailsAccordion title="Fabric & Wash Care" isMetaData={fabric} />}
      {day && (
        <ProductDetailsAccordion
          title="Delivery Information"
          deliveryTimeline={
            <>
              {`${promise} `}
              <HvnText face="semiBold">{day}</HvnText>
            </>
          }
        />
      )}
      <ProductDetailsAccordion title="Manufacturing Details" html={maker} />
      {hasReturnPolicy && <ProductDetailsAccordion title="Alterations, Returns & Exchanges" returnPolicy />}
    </>
  );
}
