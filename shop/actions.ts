/** An action as settings hold it: the record that runs, and the same choices as the settings editor shows them. */
function settingsAction(action: { action: string; [name: string]: unknown }) {
  // The value keeps its type beside a label made with `String`, so `openInModal: false` becomes `{
  // label: 'false', value: false }`. A key that is present but undefined would get the label
  // 'undefined', so leave out what isn't set.
  const choices = Object.entries(action).map(([name, value]) => [name, { label: String(value), value }]);
  return { plovistaAction: action, ___internal_plovistaAction: Object.fromEntries(choices) };
}

export const openCollection = (collectionId: string, title: string) =>
  settingsAction({ action: 'OPEN_COLLECTION', collectionId, title });

/**
 * Without a title the page's id serves as one: `openPage('AboutUs')` has 'AboutUs' as both. `more`
 * is spread last, so `url` is a key of the record only when the caller passes it.
 */
export const openPage = (pageId: string, title = pageId, more: { url?: string } = {}) =>
  settingsAction({ action: 'OPEN_INAPP_PAGE', pageId, title, openInModal: false, ...more });

export const openProduct = (productId: string, title: string) =>
  settingsAction({ action: 'OPEN_PRODUCT', productId, title });

export const openLogin = () => settingsAction({ action: 'OPEN_LOGIN_PAGE', openInModal: false });

export const openBlog = (blogId: string, title: string) =>
  settingsAction({ action: 'OPEN_BLOG_LIST', blogId, title });

export const openUrl = (url: string) => settingsAction({ action: 'OPEN_URL', url });
