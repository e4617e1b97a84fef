import { menuContentOf } from './menuContent';

test.each([
  [{ type: 'OPEN_COLLECTION', collectionId: 7, params: { value: 8 } }, ['collection', 7]],
  [{ type: 'OPEN_COLLECTION', params: { collectionHandle: 'linen', value: 8 } }, ['collection', 'linen']],
  [{ type: 'OPEN_COLLECTION', params: { value: 8 } }, ['collection', 8]],
  [{ type: 'OPEN_PRODUCT', params: { productId: 9 } }, ['product', 9]],
  [{ type: 'OPEN_INAPP_PAGE', params: { id: 'care' } }, ['page', 'care']],
  [{ type: 'OPEN_IN_WEBVIEW', params: { title: 'Terms' } }, ['webview', 'Terms']],
  [{ type: 'OPEN_SEARCH', params: { id: 'x' } }, ['page', undefined]],
])('what %j leads to', (action, [content_type, content_id]) =>
  expect(menuContentOf(action)).toEqual({ content_type, content_id }),
);
