import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { startApp } from './app';
import { back, button, field, openPage, press, see, tap, text } from './screen';
import { openAccount, seeHome, seePicked, takeSize } from './shopper';

const app = await startApp('halvorn');

async function signIn(): Promise<Page> {
  const page = await app.open();
  await tap(page, 'Sign in as Ada');
  await seeHome(page);
  return page;
}

/** How far down the screen some words stand. */
async function placeOf(page: Page, words: string): Promise<number | undefined> {
  const place = await text(page, words).boundingBox();
  return place?.y;
}

test('the story of the brand leads to a mill, to its fabrics and into the bag, and back to where it was left', async () => {
  const page = await signIn();
  await openAccount(page);
});
