/** Expressions of templates, for the variant that a product's page shows. */
export const variant = 'pageState.variant?.node';
export const price = `${variant}.price.amount`;
export const fullPrice = `${variant}.compareAtPrice?.amount`;

/** A template that gives nothing while the variant costs what it always does. */
export const whenReduced = (value: string, otherwise = '""') =>
  `{{ Number(${fullPrice}) > Number(${price}) ? ${value} : ${otherwise} }}`;

/** What the variant costs less, in words. */
export const salePercentage = whenReduced(`Math.round(100 - (${price} / ${fullPrice}) * 100) + " % Off"`);
