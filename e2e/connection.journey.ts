import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { startApp } from './app';
import { follow, openPage, see, startAgain, tap } from './screen';
import { openAccount, openCollection, seeAccountOf, seeHome, seeTheDoor, signIn } from './shopper';

const app = await startApp('halvorn');

/**
 * No service can be reached meanwhile, until the app has noticed. The browser says nothing of it, as a phone says
 * nothing.
 */
async function withoutConnection(page: Page, act: () => Promise<void>): Promise<void> {
  const services = `${app.backend.url}/**`;
  await page.route(services, (call) => call.abort());
  const noticed = page.waitForEvent('requestfailed', (call) => call.method() === 'HEAD');
  await act();
  await noticed;
  await page.unroute(services);
}

const failure = 'Something went wrong !';

test('what could not be loaded comes by itself once the connection is back', async () => {
  const page = await app.open();
  await seeTheDoor(page);
  await withoutConnection(page, async () => {
    await startAgain(page);
    await see(page, failure);
  });
  await tap(page, 'Sign in as Ada');
  await seeHome(page);

  const screens = [
    { open: () => openPage(page, 'OurStore'), notice: 'Something went wrong', content: 'Ahmedabad' },
    { open: () => openCollection(page, 'all-shirts'), notice: 'Something went wrong', content: 'All Shirts' },
    { open: () => follow(page, '/products/silk-knit-tie'), notice: failure, content: 'Silk Knit Tie' },
  ];
  for (const { open, notice, content } of screens) {
    await withoutConnection(page, async () => {
      await open();
      await see(page, notice);
    });
    await see(page, content);
  }
});

/** Waits until the shopper has so many pictures from the network before them. */
const seePictures = (page: Page, count: number) =>
  page.waitForFunction(
    ([services, count]) => {
      const shown = [...document.images].filter(
        (image) =>
          image.src.startsWith(services) &&
          image.naturalWidth > 0 &&
          image.checkVisibility({ visibilityProperty: true }) &&
          image.getBoundingClientRect().top < innerHeight,
      );
      return count === 0 ? shown.length === 0 : shown.length >= count;
    },
    [app.backend.url, count] as const,
  );

test('so do the pictures of an open page', async () => {
  const page = await signIn(app);
  await withoutConnection(page, async () => {
    await openAccount(page);
    await seeAccountOf(page, 'Ada Menon');
    await seePictures(page, 0);
  });
  await seePictures(page, 7);
});
