import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startApp } from './app';
import { openPage, tap } from './screen';
import { signIn } from './shopper';

const app = await startApp();

test('a collection comes page after page without repeats, and a choice above it narrows it', async () => {
  const page = await signIn(app);
  await openPage(page, 'catalogue');

  const products = page.getByTestId('catalogue-1').getByRole('button');
  const titles = () => products.evaluateAll((all) => all.map((one) => one.getAttribute('aria-label')));
  await products.nth(11).waitFor();
  assert.equal(await products.count(), 12);

  await products.last().scrollIntoViewIfNeeded();
  await products.nth(23).waitFor();
  const shown = await titles();
  assert.equal(new Set(shown).size, shown.length);

  await tap(page, 'Winter');
  await page.getByText('Navy Piqué Polo').waitFor({ state: 'hidden' });
  await products.nth(5).waitFor();
  assert.equal(await products.count(), 6);
});
