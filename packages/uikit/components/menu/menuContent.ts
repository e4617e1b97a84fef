import type { ActionRecord } from '@plovista/core/types';

type Content = [type: string, id: (action: ActionRecord) => unknown];

const page: Content = ['page', ({ params }) => params?.pageId ?? params?.id];

/** By the type of the action. */
const contents: Record<string, Content> = {
  OPEN_COLLECTION: [
    'collection',
    ({ collectionId, params }) => collectionId ?? params?.collectionHandle ?? params?.value,
  ],
  OPEN_PRODUCT: ['product', ({ productId, params }) => productId ?? params?.productId],
  OPEN_IN_APP_PAGE: page,
  OPEN_INAPP_PAGE: page,
  OPEN_IN_WEBVIEW: ['webview', ({ url, params }) => url ?? params?.title],
};

const elsewhere: Content = ['page', () => undefined];

/** What an action of the menu leads to, as analytics names it. */
export function menuContentOf(action: ActionRecord) {
  const { type = '' } = action;
  const [content_type, idOf] = (Object.hasOwn(contents, type) && contents[type]) || elsewhere;
  return { content_type, content_id: idOf(action) };
}
