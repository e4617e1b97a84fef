import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';
import type { Page } from 'playwright-core';
import { shop } from '../local-backend/shopify/service';
import { startApp } from './app';
import { button, press, restOn, see, seeNoMore, startAgain, tap } from './screen';
import { openCollection, openProduct, productNamed } from './shopper';

const app = await startApp('halvorn');

afterEach(() => {
  app.backend.faults.length = 0;
});

async function comeInAsAda(): Promise<Page> {
  const page = await app.open();
  await tap(page, 'Sign in as Ada');
  await see(page, 'Made to be worn for years, not seasons');
  return page;
}

const size = (page: Page, name: string, checked?: boolean) =>
  page.getByRole('radio', { name, exact: true, checked }).locator('visible=true').last();

async function pickSize(page: Page, name: string): Promise<void> {
  await size(page, name).click();
  await size(page, name, true).waitFor();
}

/** The retailer's page behind a button. A sheet that has just opened takes no taps, which the page in it can't tell. */
async function openCustomiser(page: Page, name: string) {
  await press(page, name);
  const customiser = page.locator('iframe').last();
  await customiser.click({ trial: true });
  return customiser.contentFrame();
}

/** The lines of the bag, as the shop has them. */
const bagged = (title: string) =>
  [...shop.carts.values()]
    .flatMap(({ lines }) => lines)
    .filter((line) => line.variant.product.title === title);

test('a size that was picked for one shirt is chosen on the next, also after a restart', async () => {
  const page = await comeInAsAda();
  await openProduct(page, 'White Oxford Button-Down Shirt');
  await pickSize(page, '44');
  await openProduct(page, 'White Irish Linen Shirt');
  await size(page, '44', true).waitFor();
  await startAgain(page);
  await see(page, 'Made to be worn for years, not seasons');
  await openProduct(page, 'Sage Irish Linen Shirt');
  await size(page, '44', true).waitFor();
});

test('trousers are designed on the retailer’s page, and their line in the bag says how, also after a failure', async () => {
  const title = 'Charcoal Pleated Dress Trousers';
  const page = await comeInAsAda();
  await openProduct(page, title);
  // What the first tap brings leaves the other sizes where they are.
  const taps = [await restOn(size(page, '32')), await restOn(size(page, '34'))];
  for (const tapThere of taps) await tapThere();
  await size(page, '34', true).waitFor();
  const customiser = await openCustomiser(page, 'EDIT DESIGN');
  await customiser.getByText('Flat Front').click();
  app.backend.faults.push({ match: 'graphql', sent: 'cartCreate', status: 500, times: 1 });
  await customiser.getByText('ADD TO BAG').click();
  await see(page, 'Something went wrong');
  await seeNoMore(page, 'Something went wrong');
  const sameCustomiser = await openCustomiser(page, 'EDIT DESIGN');
  await sameCustomiser.getByText('ADD TO BAG').click();
  await press(page, 'VIEW BAG');
  await see(page, title);
  const [line] = bagged(title);
  const design = line?.attributes.find(({ key }) => key === '_customized_attributes')?.value;
  assert.match(String(design), /Flat%20Front/);
});

test('who is measured in the app gets a garment to these measures, and keeps them for the next one', async () => {
  const title = 'Lavender Herringbone Twill Shirt';
  const page = await comeInAsAda();
  await openProduct(page, title);
  const customiser = await openCustomiser(page, 'ADD CUSTOM SIZE');
  await customiser.getByText('ADD TO BAG').click();
  await customiser.getByLabel('Height, cm').fill('182');
  await customiser.getByLabel('Weight, kg').fill('780');
  await customiser.getByLabel('Age, years').fill('34');
  await customiser.getByText('ADD TO BAG').click();
  await customiser.getByLabel('Weight, kg').fill('78');
  await customiser.getByText('ADD TO BAG').click();
  await press(page, 'VIEW BAG');
  await see(page, title);
  const told = bagged(title)[0]?.attributes.map(({ key, value }) => `${key} ${value}`);
  assert.ok(
    told?.includes('type custom') && told.includes('customSize Height 182 cm, Weight 78 kg, Age 34 years'),
    String(told),
  );
  await openProduct(page, 'Wine Bengal Stripe Shirt');
  await button(page, 'EDIT CUSTOM SIZE').waitFor();
});

test('a customiser page that does not load can be left, and shopping goes on', async () => {
  app.backend.faults.push({ match: '/shopify/products/', delay: 60_000 });
  const page = await comeInAsAda();
  await openProduct(page, 'White Oxford Button-Down Shirt');
  await press(page, 'EDIT DESIGN');
  await press(page, 'Close');
  await press(page, 'ADD TO BAG');
  await button(page, 'VIEW BAG').waitFor();
});

test('with the retailer’s own backend down, a size is picked and the garment bought', async () => {
  app.backend.faults.push({ match: '/halvorn/', status: 500 });
  const title = 'White Herringbone Twill Shirt';
  const page = await comeInAsAda();
  await openProduct(page, title);
  await pickSize(page, '42');
  await press(page, 'ADD TO BAG');
  await press(page, 'VIEW BAG');
  await see(page, title);
});

test('a polo comes from its list into the bag without its page', async () => {
  const { title } = productNamed('Navy Piqué Polo');
  const page = await comeInAsAda();
  await openCollection(page, 'polos');
  // The home page shows polos too.
  await button(page, /^FILTER/).waitFor();
  await press(page, `ADD TO BAG, ${title}`);
  await pickSize(page, 'L');
  await press(page, 'ADD TO BAG');
  await press(page, 'VIEW BAG');
  await see(page, title);
});
