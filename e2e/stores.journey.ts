import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startApp } from './app';
import { openPage, press, see, tap } from './screen';
import {
  findStoresNear,
  logInByPhone,
  moveVisitByADay,
  openBag,
  openLogin,
  openStoreFinder,
  openVisit,
  seeHome,
  watchStoreFilm,
} from './shopper';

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
  const film = await watchStoreFilm(page);
  const scroll = async (by: number) => {
    await page.mouse.move(195, 700);
    await page.mouse.wheel(0, by);
    await page.waitForTimeout(500);
  };
  await scroll(400);
  await film.seeStop();
  await scroll(-400);
  assert.equal(await film.isPlaying(), false);
});

test('a visit in the bag moves to another day, and stays one visit', async () => {
  const page = await app.open();
  await openLogin(page);
  await logInByPhone(app, page, '9000000017');
  await seeHome(page);
  await openBag(page);
  const day = await openVisit(page);
  await moveVisitByADay(page);
  const next = await openVisit(page);
  assert.equal(Date.parse(String(next)) - Date.parse(String(day)), 24 * 60 * 60 * 1000);
});
