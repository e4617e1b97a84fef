/*
 * Journeys through what surrounds the shop's pages: the door, tabs, drawer, sheets, browser
 * history, flings, languages and the phone frame of a wide window. The tests share one running app
 * and its backend, but each opens a page of its own. They act through the verbs of the screen and
 * shopper helpers, which wait for what they look for, so a step that sees something also holds
 * back the next one.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startApp } from './app';
import { hear } from './messages';
import {
  back,
  flingAway,
  follow,
  openPage,
  openTab,
  press,
  see,
  seeNoMore,
  startAgain,
  tap,
  text,
} from './screen';
import {
  changeLanguage,
  logOut,
  openBag,
  pickFromMenu,
  putIntoBag,
  seeAccountOf,
  seeBadge,
  seeHome,
  seeTheDoor,
  signIn,
} from './shopper';

const app = await startApp();

test('a shopper stays at the door until they have signed in, also after a reload, and comes back to it', async () => {
  const page = await signIn(app);
  // The reload must lead to the home page without another sign-in, which shows that the session
  // was kept.
  await startAgain(page);
  await seeHome(page);
  await logOut(page);
});

test('with the server down the app says so, and "Reload" brings the shop up with one more request', async () => {
  // Both failures have to be used up before the tap on "Reload", because the test grants that tap
  // a single request, which must succeed.
  app.backend.faults.push({ match: '/app-config', status: 503, times: 2 });
  const page = await app.open();
  await see(page, 'Something went wrong !');
  // Emptied in place, so that the count below covers only what the tap brings about.
  app.backend.requests.length = 0;
  await tap(page, 'Reload');
  await seeTheDoor(page);
  assert.equal(app.backend.requests.filter(({ url }) => url.includes('/app-config')).length, 1);
});

test('tabs, the drawer, a stack of pages and sheets lead forth and back', async () => {
  const page = await signIn(app);
  await openTab(page, 'Account');
  await seeAccountOf(page, 'Ada Menon');
  await openTab(page, 'Menu');
  await pickFromMenu(page, 'The workroom');
  await see(page, 'Sixty-two pieces make one jacket');
  await back(page);
  await openTab(page, 'Home');

  await openPage(page, 'screens');
  await tap(page, 'A sheet');
  await see(page, 'Thursday at six');
  await press(page, 'Close this page');
  await see(page, 'Where a tap can lead');
  // Seeing the page beneath isn't enough; the sheet's words must be gone as well.
  await seeNoMore(page, 'Thursday at six');

  await tap(page, 'Say something');
  await hear(page, 'The kettle is on');
});

test("the browser's own back button leads through the screens", async () => {
  const page = await signIn(app);
  await openTab(page, 'Account');
  await tap(page, 'Address');
  await see(page, 'Saved Addresses');
  await page.goBack();
  await seeNoMore(page, 'Saved Addresses');
  await seeAccountOf(page, 'Ada Menon');
});

test('a fling leads to the next item, and another one back', async () => {
  const page = await signIn(app);
  await openPage(page, 'screens');
  await tap(page, 'One cloth at a time');
  await see(page, 'Herringbone');
  // The numbers are horizontal positions: from 340 to 40 the finger moves left, to the next item,
  // and from 40 to 340 it moves right, back again.
  await flingAway(text(page, 'Herringbone'), 340, 40);
  await see(page, 'Houndstooth');
  await flingAway(text(page, 'Houndstooth'), 40, 340);
  await see(page, 'Herringbone');
});

test('a web page that the app has opened can lead back into the app', async () => {
  const page = await signIn(app);
  await openPage(page, 'screens');
  await tap(page, 'An address');
  // The link stands in a document of its own, which the helpers for the app's page don't search.
  await page.frameLocator('iframe').getByText('Back to the shop').click();
  await see(page, 'Where a tap can lead');
});

test('a greeting follows the name in storage, and a template that fails leaves its neighbours standing', async () => {
  const page = await signIn(app);
  await openPage(page, 'blocks');
  await tap(page, 'Templates');
  await see(page, 'Hi Ada');
  // The greeting is seen before and after the change, so it has to follow the stored name while
  // the page is open.
  await tap(page, 'Change the name');
  await see(page, 'Hi Asha');
  await see(page, 'And the blocks around them stand.');
});

test('the app changes to Arabic and back from the menu, and the bag is still there', async () => {
  const page = await signIn(app);
  await putIntoBag(page, 'Silk Knit Tie');
  // Putting something into the bag ends in the bag; starting again drops that link, and the menu
  // tab is needed next.
  await startAgain(page);
  await changeLanguage(page, 'Change App Language', 'Arabic');
  await see(page, 'تغيير اللغة');
  await startAgain(page);
  // Checked after a second start, so the direction must come from a remembered language and not
  // only from the switch itself.
  await page.waitForFunction(() => document.documentElement.dir === 'rtl');
  await seeBadge(page, 1);
  // The menu entry is now looked up by its Arabic name, since the app's own words have changed.
  await changeLanguage(page, 'تغيير لغة التطبيق', 'English');
  await see(page, 'Change Language');
  await openBag(page);
  await see(page, 'Silk Knit Tie');
});

test('a wide window shows the app in a phone, however low it is, which follows the links of the address bar', async () => {
  const page = await app.open({ viewport: { width: 1280, height: 560 } });
  const phone = page.frameLocator('iframe');
  // Before a click Playwright looks for what is in front, and reckons without the scale of the phone.
  await phone.getByText('Sign in as Ada').click({ force: true });
  await phone.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  // The first frame is the window itself, the second the phone. Measured from inside, the phone
  // keeps its full 390 by 844, although the window is only 560 high.
  const size = await page.frames()[1]?.evaluate(() => [innerWidth, innerHeight]);
  assert.deepEqual(size, [390, 844]);
  // Measured from outside, the box takes in the scale. It must leave room above and below; a
  // missing box counts as 0 and fails the check.
  const { y = 0, height = 0 } = (await page.locator('iframe').boundingBox()) ?? {};
  assert.ok(y > 0 && y + height < 560);
  // The link is set on the outer window, while its page is awaited inside the phone, so it has to
  // be passed on.
  await follow(page, '/demo/blocks');
  await phone.getByText('What pages are made of').waitFor();
});
