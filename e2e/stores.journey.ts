import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startApp } from './app';
import { openPage, press, see, tap } from './screen';
import { findStoresNear, openStoreFinder, seeHome, watchStoreFilm } from './shopper';

const app = await startApp('halvorn');

test('the nearest store is found from any page, and the page of the stores goes on with that search', async () => {
  const page = await app.open();
  await tap(page, 'Sign in as Ada');
  await seeHome(page);
  await openPage(page, 'nearest-store');
  // Ada's first address is there.
  await openStoreFinder(page, '560001');
  await findStoresNear(page, '411001');
  await see(page, '1 store near you');
  await press(page, 'View All Stores');
  await see(page, '22 Lane 7, Koregaon Park, Pune 411001');
  await press(page, 'Clear');
  await tap(page, 'Mumbai');
  await see(page, 'Halvorn Kala Ghoda');
  await openPage(page, 'nearest-store');
  await openStoreFinder(page, '411001');
});

test('the film of the stores stops when it is out of sight, and stays stopped', async () => {
  const page = await app.open();
  await tap(page, 'Sign in as Ada');
  await seeHome(page);
  await openPage(page, 'OurStore');
  const film = await watchStoreFilm(page);
  const scroll = async (by: number) => {
    await page.mouse.move(195, 700);
    await page.mouse.wheel(0, by);
    await page.waitForTimeout(500);
  };
  await scroll(400);
  assert.equal(await film.isPlaying(), false);
  await scroll(-400);
  assert.equal(await film.isPlaying(), false);
});
