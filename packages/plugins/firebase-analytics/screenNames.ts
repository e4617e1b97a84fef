const screenNames = new Map<unknown, string>([
  ['home', 'Home Screen'],
  ['productDetail', 'Product Screen'],
  ['cartPageV2', 'Cart Screen'],
  ['productsByCollection', 'Category Screen'],
]);

/** What reports call the screen of a page, if they know it. */
export const getScreenName = (pageId: unknown): string | undefined => screenNames.get(pageId);
