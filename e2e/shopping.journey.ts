import { test } from 'node:test';
import { reviewsOf } from '../local-backend/shopify/data/reviews';
import { startApp } from './app';
import { hear } from './messages';
import { back, button, see } from './screen';
import {
  browse,
  changeFirstName,
  chooseColour,
  chooseSize,
  filterBy,
  followIntoBag,
  forget,
  listed,
  logIn,
  logOut,
  openAccount,
  openLastOrder,
  openLogin,
  openProduct,
  openRegistration,
  openSaved,
  productNamed,
  register,
  save,
  seeAccountOf,
  seeBadge,
  seeHome,
  seeInBag,
  seeNothingSaved,
  seePrice,
  seeReduction,
  seeReviews,
  seeToPay,
  seeUnlisted,
  signIn,
  sortBy,
  takeOneMore,
  watchFilm,
  writeReview,
  zoomInto,
} from './shopper';

const app = await startApp();

test('from the home page to a size in the bag, at the price of that size', async () => {
  const polo = 'Oatmeal Knitted Cotton Polo';
  const page = await signIn(app);
  await browse(page, 'Polos');
  await filterBy(page, { Occasion: 'Evening' });
  await seeUnlisted(page, 'Navy Piqué Polo');
  await sortBy(page, 'Price: High to Low');
  await save(page, polo);
  await listed(page, polo).click();

  await seePrice(page, 2290);
  await chooseSize(page, 'XL');
  await seePrice(page, 2490);
  await seeReduction(page, 17);
  await takeOneMore(page);
  await hear(page, 'Not enough items available. Only 1 left.');
  await followIntoBag(page);
  await see(page, 'Oatmeal / XL');
  await seeInBag(page, 1);
  await seeToPay(page, 2490);

  await back(page);
  await back(page);
  await back(page);
  await seeBadge(page, 1);
  await openAccount(page);
  await openSaved(page);
  await forget(page, polo);
  await seeNothingSaved(page);
});

test('a film, a closer look, and the last size of a colour', async () => {
  const page = await signIn(app);
  await openProduct(page, 'Long-Staple Crew T-Shirt');
  await chooseColour(page, 'Olive');
  await button(page, 'S, Out of Stock').waitFor();
  await chooseSize(page, 'M');
  await watchFilm(page);
  await zoomInto(page, 5);
  await followIntoBag(page);
  await see(page, 'Olive / M');
});

test('a review with four stars counts when the shopper is back at the product', async () => {
  const polo = 'Navy Piqué Polo';
  const { length: before } = reviewsOf(productNamed(polo).handle);
  const page = await signIn(app);
  await openProduct(page, polo);
  await seeReviews(page, before);
  await writeReview(page, 4, 'Wears well');
  await seeReviews(page, before + 1);
  await see(page, 'Wears well');
});

test('a shopper logs out, opens an account, and changes the name on it', async () => {
  const page = await signIn(app);
  await logOut(page);
  await openRegistration(page);
  await register(page, {});
  await see(page, 'Please enter your first name');

  const mira = { firstName: 'Mira', lastName: 'Shah', password: 'needle-and-thread' };
  await register(page, { ...mira, email: 'arjun@halvorn.example' });
  await see(page, 'This email is already registered');
  await register(page, { ...mira, email: 'mira@halvorn.example' });

  await seeHome(page);
  await openAccount(page);
  await seeAccountOf(page, 'Mira Shah');
  await changeFirstName(page, 'Meera');
  await seeAccountOf(page, 'Meera Shah');
});

test('a customer logs in with a password, and reads an order', async () => {
  const page = await app.open();
  await openLogin(page);
  await logIn(page, 'arjun@halvorn.example', 'linen-and-tea');
  await seeHome(page);
  await openLastOrder(page);
  await see(page, 'Arjun Mehta');
});
