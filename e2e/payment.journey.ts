import { test } from 'node:test';
import { startApp } from './app';
import { hear } from './messages';
import { see, seeNoMore } from './screen';
import {
  deleteAddress,
  deliverTo,
  editAddress,
  enterAddress,
  enterCode,
  keepGiftCard,
  moveTo,
  openAddresses,
  openCodes,
  payWithGiftCard,
  pickCode,
  putIntoBag,
  removeCode,
  saveAddress,
  seeDestination,
  seeToPay,
  signIn,
} from './shopper';

const app = await startApp();

test('codes and gift cards change what a bag costs, and a code of no use says so', async () => {
  const page = await signIn(app);
  await putIntoBag(page, 'Silk Knit Tie');
  await seeToPay(page, 1290);
  await openCodes(page);
  await enterCode(page, 'DIWALI25');
  await hear(page, 'Coupon is not valid for this cart');
  await pickCode(page, 'WELCOME10');
  await seeToPay(page, 1161);
  await removeCode(page, 'WELCOME10');
  await seeToPay(page, 1290);

  await payWithGiftCard(page, 'HVRN-GIFT-1000');
  await keepGiftCard(page);
});

test('an address book calls nothing saved or deleted that is not, and a bag goes to an address of it', async () => {
  const page = await signIn(app);
  await openAddresses(page);
  const street = '8 Thread Lane';
  await enterAddress(page, street);
  const failOnce = (sent: string) =>
    app.backend.faults.push({ match: '/shopify/api', sent, status: 503, times: 1 });
  failOnce('customerAddressCreate');
  await saveAddress(page);
  await hear(page, 'Something went wrong');
  await saveAddress(page);
  await hear(page, 'Address saved successfully');

  await editAddress(page);
  await moveTo(page, 'Texas', 'New York');
  await saveAddress(page);
  await see(page, 'Austin , New York');

  await putIntoBag(page, 'Silk Knit Tie');
  await deliverTo(page, 'Mira Shah');
  await seeDestination(page, `${street} Austin`);

  await openAddresses(page);
  await see(page, street);
  failOnce('customerAddressDelete');
  await deleteAddress(page);
  await hear(page, 'Something went wrong');
  await deleteAddress(page);
  await seeNoMore(page, street);
});
