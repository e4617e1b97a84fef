import { after, test } from 'node:test';
import { startApp } from './app';
import { back, field, fillBag, press, signIn, tap, text } from './shopper';

const app = await startApp();
after(() => app.close());

test('codes and gift cards change what a bag costs, and a code of no use says so', async () => {
  const page = await signIn(app);
  await fillBag(page);
  await text(page, 'Check out for ₹ 1290').waitFor();
  await field(page, 'Discount code').fill('DIWALI25');
  await press(page, 'Apply');
  await text(page, 'Coupon is not valid for this cart').waitFor();
  await tap(page, 'Which codes are there?');
  await tap(page, 'WELCOME10');
  await text(page, 'Check out for ₹ 1161').waitFor();
  await press(page, 'Remove WELCOME10');
  await text(page, 'Check out for ₹ 1290').waitFor();

  await tap(page, 'Pay with a gift card');
  await tap(page, 'HVRN-GIFT-1000');
  await back(page);
  await text(page, 'Gift card …1000 pays ₹ 1000').waitFor();
  await tap(page, 'Keep the gift card');
  await text(page, 'Keep the gift card').waitFor({ state: 'detached' });
});

test('a bag goes to a new address, and nothing is called saved or deleted that is not', async () => {
  const page = await signIn(app);
  await fillBag(page);
  await tap(page, 'Choose where it goes');
  await tap(page, 'Another address');
  await tap(page, 'In Atlantis');
  await text(page, 'We do not deliver to Atlantis.').waitFor();
  await tap(page, 'At 8 Thread Lane in Pune');
  await text(page, 'Address Updated').waitFor();
  await text(page, '8 Thread Lane').waitFor();
  await tap(page, 'Send it here');
  await back(page);
  await text(page, 'To 8 Thread Lane').waitFor();

  await tap(page, 'Choose where it goes');
  await text(page, '8 Thread Lane').waitFor();
  app.backend.faults.push({ match: '/shopify/api', sent: 'customerAddressDelete', status: 503, times: 1 });
  await tap(page, 'Delete it');
  await text(page, 'Something went wrong').waitFor();
  await tap(page, 'Delete it');
  await text(page, 'Address Deleted').waitFor();
  await text(page, '8 Thread Lane').waitFor({ state: 'detached' });
});
