/** A variant's title, unless it is the one that the shop gives to the only variant of a product. */
export const variantText = (title: string | null | undefined): string =>
  !title || title === 'Default Title' ? '' : title;
