import { answerMethods } from '@plovista/shopify/testing/answerMethods';
import { loadLookingForMore } from './loadLookingForMore';

test('a shop that is too busy to answer has not said that there is nothing', async () => {
  let body: object = { data: null, errors: [{ message: 'Throttled' }] };
  answerMethods({ gqlQuery: () => ({ data: body }) });
  await expect(loadLookingForMore('id')).rejects.toThrow('Throttled');
  body = { data: { metaobject: null } };
  await expect(loadLookingForMore('id')).resolves.toBeUndefined();
});
