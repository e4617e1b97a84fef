import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startApp } from './app';
import { back, openTab } from './screen';
import {
  clearFilters,
  filterBy,
  halvePrices,
  isWide,
  lastList,
  leafThroughShirts,
  openCollection,
  openSearch,
  pickFromMenu,
  pickSearch,
  scrollOn,
  searchFor,
  seeListed,
  seeProduct,
  seeUnlisted,
  signIn,
  sortBy,
  titlesIn,
  turnFrom,
} from './shopper';

const app = await startApp();

test('a shopper filters and sorts a collection, page after page', async () => {
  const page = await signIn(app);
  await openCollection(page, 'in-stock');
  await filterBy(page, { Occasion: 'Weekend', Availability: 'In stock' });
  await seeListed(page, 'Sage Gingham Weekend Shirt');
  await halvePrices(page);
  await seeUnlisted(page, 'Tobacco Needlecord Overshirt');
  await seeListed(page, 'Sage Gingham Weekend Shirt');
  const [occasion, isInStock, { price }] = lastList(app).filters;
  assert.deepEqual([occasion, isInStock], [{ tag: 'Weekend' }, { available: true }]);
  assert.ok(price.max < 2200);

  await clearFilters(page);
  await filterBy(page, { Availability: 'In stock' });
  await sortBy(page, 'Price: Low to High');
  await seeListed(page, 'Ribbed Cotton Socks');
  await scrollOn(page);
  await seeListed(page, 'Charcoal Shawl-Collar Cardigan');
  const { after: place, filters, sortKey } = lastList(app);
  assert.ok(place);
  assert.deepEqual([filters, sortKey], [[{ available: true }], 'PRICE']);
});

test('in the book of linen, every fifth piece has a row to itself, also after a filter', async () => {
  const page = await signIn(app);
  await openTab(page, 'Menu');
  await pickFromMenu(page, 'The linen book');
  const shirts = ['White Irish', 'Sand Irish', 'Ecru Camp-Collar', 'Olive Camp-Collar', 'Slate Camp-Collar'];
  const areWide = () => Promise.all(shirts.map((shirt) => isWide(page, `${shirt} Linen Shirt`)));
  await seeListed(page, 'Sand Neapolitan Trousers');
  assert.deepEqual(await areWide(), [true, false, false, true, false]);
  await filterBy(page, { Category: 'Shirt' });
  await seeUnlisted(page, 'Sand Neapolitan Trousers');
  assert.deepEqual(await areWide(), [true, false, false, true, false]);
});

test('a shopper searches the shop, and finds an earlier search again', async () => {
  const page = await signIn(app);
  await openSearch(page);
  await searchFor(page, 'linen');
  await pickSearch(page, 'linen shirt');
  await seeListed(page, 'White Irish Linen Shirt');
  await back(page);
  await openSearch(page);
  await pickSearch(page, 'linen shirt');
  await seeListed(page, 'White Irish Linen Shirt');
});

test('ten flings lead to ten more products, each of which is there before it is asked for', async () => {
  const page = await signIn(app);
  const titles = titlesIn('all-shirts').slice(0, 11);
  app.backend.requests.length = 0;
  app.backend.faults.push({ match: '/shopify/api', sent: '"after"', delay: 300 });
  await leafThroughShirts(page);
  for (const [index, title] of titles.entries()) {
    if (index > 0) await turnFrom(page, titles[index - 1] ?? '');
    await seeProduct(page, title);
  }
  app.backend.faults.length = 0;
  const asked = (words: string) => app.backend.requests.filter(({ body }) => body.includes(words)).length;
  assert.equal(asked('getProduct'), 0);
  assert.ok(asked('"first":8,"after"') > 0);
});
