const product = 'blockItem.node';
const lowest = `${product}.priceRange.minVariantPrice`;
const before = `${product}.compareAtPriceRange.minVariantPrice`;
const currency = `${product}.priceRange.maxVariantPrice.currencyCode`;
const variants = `${product}.variants.edges`;
const image = `${product}.images.edges[0].node`;

// Amounts are texts, which would be compared letter by letter.
const price = `Number(${lowest}.amount)`;
const fullPrice = `Number(${before}.amount)`;
const isReduced = `${fullPrice} > ${price}`;

/** What the card of a product in a list reads, as templates over the product. */
export const listItemTemplates = {
  id: `{{${product}.id}}`,
  title: `{{${product}.title}}`,
  blockItem: '{{blockItem}}',
  plovistaAction: {
    action: 'OPEN_PRODUCT_DETAIL',
    pageId: 'productDetail',
    params: { pageData: '{{blockItem}}' },
  },
  uri: `{{${image}.url}}`,
  thumbnail_meta: { height: `{{${image}.height}}`, width: `{{${image}.width}}` },
  productType: `{{${variants}.length > 1 ? "variable" : "normal"}}`,
  in_stock: `{{${variants}.length > 1 || ${variants}[0].node.availableForSale ? 1 : 0}}`,
  availableForSale: `{{${variants}.length > 1 || ${variants}[0].node.availableForSale ? 1 : 0}}`,
  regularPrice: `{{${isReduced} ? currencyHelper(${before}.amount, ${before}.currencyCode) : ""}}`,
  salePrice: `{{currencyHelper(${lowest}.amount, ${currency})}}`,
  onSale: `{{${isReduced}}}`,
  salePercentage: `{{${isReduced} ? Math.trunc(100 - 100 * ${price} / ${fullPrice}) + " %" : ""}}`,
  bestSeller: `{{${product}.bestseller_tag}}`,
  new_product: `{{${product}.new_tag}}`,
  show_last_few_remaining: `{{${product}.totalInventory < 5 && ${product}.totalInventory > 0}}`,
  last_few_remaining_text: 'Last Few Remaining',
};

export const vendorTemplate = `{{${product}.vendor}}`;
