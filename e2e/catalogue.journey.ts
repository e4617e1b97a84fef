import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { startApp } from './app';
import { signIn, tap } from './shopper';

const app = await startApp();
after(() => app.close());

test('a collection comes page after page without repeats, and a choice above it narrows it', async () => {
  const page = await signIn(app);
  await tap(page, 'A catalogue page by page');

  const products = page.getByTestId('catalogue-1').getByRole('button');
  const titles = () => products.evaluateAll((all) => all.map((one) => one.getAttribute('aria-label')));
  await products.nth(11).waitFor();
  assert.equal(await products.count(), 12);

  await products.last().scrollIntoViewIfNeeded();
  await products.nth(23).waitFor();
  const shown = await titles();
  assert.equal(new Set(shown).size, shown.length);

  await tap(page, 'Winter');
  await page.getByText('Navy Piqué Polo').waitFor({ state: 'detached' });
  await products.nth(5).waitFor();
  assert.equal(await products.count(), 6);
});
