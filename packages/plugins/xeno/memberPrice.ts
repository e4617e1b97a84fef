const lowest = 'blockItem.node.priceRange.minVariantPrice';

/** The percentage in templates, which read the settings as they are by then. */
export const percentage = 'plugins.xeno.settings.discountPercentageOnMembership';

/** A template for what members pay for a product. What it saves is a number, or an expression of the template's own. */
export const memberPrice = (saving: number | string): string =>
  `{{Number(${saving}) ? currencyHelper((${lowest}.amount * (1 - ${saving} / 100)).toFixed(0), ${lowest}.currencyCode) : ""}}`;
