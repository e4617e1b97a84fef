// What a shopper does, in the words of a shopper. Only here stands how today's screens want it done, so a new screen
// changes a verb and no journey.
import type { Page } from 'playwright-core';
import type { Product } from '../local-backend/shopify/catalogue/records';
import { shop } from '../local-backend/shopify/service';
import type { RunningApp } from './app';
import {
  back,
  button,
  choose,
  field,
  fill,
  follow,
  openTab,
  press,
  see,
  seeNoMore,
  tap,
  text,
} from './screen';

// Coming in and going out

export const seeTheDoor = (page: Page) => see(page, 'Sign in as Ada');
export const seeHome = (page: Page) => page.getByRole('tab', { name: 'Home', selected: true }).waitFor();

/** Opens the app as Ada, on the home page. */
export async function signIn(app: RunningApp): Promise<Page> {
  const page = await app.open();
  await tap(page, 'Sign in as Ada');
  await seeHome(page);
  return page;
}

/** From a page that offers it. */
export async function logIn(page: Page, email: string, password: string): Promise<void> {
  await tap(page, 'Log in');
  await fill(page, { 'E-mail': email, Password: password });
  await press(page, 'Log in');
}

export async function askForCode(page: Page, phone: string): Promise<void> {
  await tap(page, 'Log in, or open an account');
  await tap(page, 'Log in with a code to your phone');
  await fill(page, { 'Phone number': phone });
  await press(page, 'Receive OTP');
}

/** The last digit sends it. */
export const logInWithCode = (page: Page, code: string) => fill(page, { 'One-time code': code });

export async function logOut(page: Page): Promise<void> {
  await openAccount(page);
  await tap(page, 'Log out');
  await tap(page, 'Yes');
  await seeTheDoor(page);
}

// The account of a customer

export interface NewCustomer {
  firstName: string;
  lastName: string;
  email: string;
  password: string;
}

export async function openRegistration(page: Page): Promise<void> {
  await tap(page, 'Log in, or open an account');
  await tap(page, 'Open an account');
}

export async function register(page: Page, customer: Partial<NewCustomer>): Promise<void> {
  const { firstName = '', lastName = '', email = '', password = '' } = customer;
  const names = { 'First name': firstName, 'Last name': lastName, 'E-mail': email };
  await fill(page, { ...names, Password: password, 'The same again': password });
  const terms = page.getByRole('checkbox', { name: 'I agree to the terms of service' });
  if (!(await terms.isChecked())) await terms.click();
  await press(page, 'Open my account');
}

export const openAccount = (page: Page) => follow(page, '/account');
export const seeAccountOf = (page: Page, firstName: string) => see(page, `Hi ${firstName}`);

export async function changeFirstName(page: Page, firstName: string): Promise<void> {
  await tap(page, 'Your name and password');
  await fill(page, { 'First name': firstName });
  await press(page, 'Save');
}

export async function openLastOrder(page: Page): Promise<void> {
  await openAccount(page);
  await tap(page, 'Your orders');
  await press(page, /^Order/);
}

// Finding something

/** From the home page to a kind of garment. */
export const browse = (page: Page, kind: string) => tap(page, kind);
export const pickFromMenu = (page: Page, entry: string) =>
  page.getByTestId('page-DrawerMenu').getByText(entry, { exact: true }).click();

/** A product in a list. */
export const listed = (page: Page, title: string) => button(page, new RegExp(`^${title}`));
export const seeListed = (page: Page, title: string) => listed(page, title).waitFor();
export const seeUnlisted = (page: Page, title: string) => listed(page, title).waitFor({ state: 'detached' });

export const openCollection = (page: Page, handle: string) => follow(page, `/collections/${handle}`);

/** Takes the quick way to an occasion, or lets go of it. */
export const chooseOccasion = (page: Page, occasion: string) => press(page, occasion);

/** Leaves only these choices, named as in the list of filters. */
export async function filterBy(page: Page, ...choices: string[]): Promise<void> {
  await press(page, 'Filter');
  for (const choice of choices) await press(page, choice);
  await press(page, 'Show the products');
}

export const withoutFilters = 'Clear all';

export async function sortBy(page: Page, order: string): Promise<void> {
  await press(page, 'Sort');
  await choose(page, order);
}

export async function scrollOn(page: Page): Promise<void> {
  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 4000);
}

export const openSearch = (page: Page) => openTab(page, 'Search');
export const searchFor = (page: Page, words: string) => field(page, 'Search the shop').fill(words);
export const pickSearch = (page: Page, words: string) => press(page, words);
export const clearSearch = (page: Page) => press(page, 'Clear the search');
/** Without typing: what was searched for before shows. */
export const beginSearch = (page: Page) => field(page, 'Search the shop').focus();

// A product

export function productNamed(title: string): Product {
  const product = shop.products.find((one) => one.title === title);
  if (!product) throw new Error(`The shop has no ${title}`);
  return product;
}

export async function openProduct(page: Page, title: string): Promise<void> {
  await follow(page, `/products/${productNamed(title).handle}`);
  await page.getByRole('heading', { name: title }).locator('visible=true').waitFor();
}

export async function chooseSize(page: Page, size: string): Promise<void> {
  await press(page, size);
  await page.getByRole('button', { name: size, exact: true, pressed: true }).waitFor();
}

export const addToBag = (page: Page) => press(page, 'Add to Cart');
export const seePrice = (page: Page, rupees: number) => see(page, `₹ ${rupees}`);
export const save = (page: Page, title: string) => press(page, `Save ${title}`);
export const forget = (page: Page, title: string) => press(page, `Forget ${title}`);
export const openSaved = (page: Page) => tap(page, 'Saved for later');
export const seeNothingSaved = (page: Page) => see(page, 'Nothing saved yet');

// The bag

export const openBag = (page: Page) => follow(page, '/cart');
export const seeInBag = (page: Page, count: number) =>
  see(page, count === 0 ? 'Nothing in it yet' : `${count} in it`);

/** How many pieces the home screen says are in it. */
export const seeBadge = (page: Page, count: number) =>
  page.getByRole('tab', { name: 'Bag' }).getByText(String(count), { exact: true }).waitFor();

/** Ends in the bag. */
export async function putIntoBag(page: Page, title: string): Promise<void> {
  await openProduct(page, title);
  await addToBag(page);
  await press(page, 'View Cart');
  await text(page, title).waitFor();
}

export const takeOneMore = (page: Page) => press(page, 'One more');
export const takeOneLess = (page: Page) => press(page, 'One less');
export const takeOut = (page: Page, title: string) => press(page, `Remove ${title}`);
export const seeToPay = (page: Page, rupees: number) =>
  button(page, new RegExp(`^Checkout, .*₹ ${rupees}$`)).waitFor();

export async function writeNote(page: Page, note: string): Promise<void> {
  await press(page, /^(Add|Edit) Note$/);
  await fill(page, { 'Order Notes': note });
  await press(page, 'Save Note');
}

export async function enterCode(page: Page, code: string): Promise<void> {
  await fill(page, { 'Discount code': code });
  await press(page, 'Apply');
}

export async function pickCode(page: Page, code: string): Promise<void> {
  await tap(page, 'Which codes are there?');
  await tap(page, code);
}

export const removeCode = (page: Page, code: string) => press(page, `Remove ${code}`);

export async function payWithGiftCard(page: Page, code: string): Promise<void> {
  await tap(page, 'Pay with a gift card');
  await tap(page, code);
  await back(page);
  await page.getByText(`Gift card …${code.slice(-4)} pays`).waitFor();
}

export async function keepGiftCard(page: Page): Promise<void> {
  await tap(page, 'Keep the gift card');
  await seeNoMore(page, 'Keep the gift card');
}

// Where an order goes

export async function openAddresses(page: Page): Promise<void> {
  await openAccount(page);
  await tap(page, 'Your addresses');
}

export interface NewAddress {
  country: string;
  state: string;
  street: string;
  city: string;
  zip: string;
}

/** Opens the form for an address of Mira's. */
export async function enterAddress(page: Page, address: NewAddress): Promise<void> {
  await press(page, 'Add New Address');
  await press(page, 'Country');
  await press(page, address.country);
  await press(page, 'State');
  await press(page, address.state);
  await fill(page, {
    'First Name': 'Mira',
    'Last Name': 'Shah',
    Address: address.street,
    City: address.city,
  });
  await fill(page, { 'Zip/Postal Code': address.zip, Phone: '+15125550100' });
}

/** The one that was added last. */
export const editAddress = (page: Page) => press(page, 'Edit');
export const deleteAddress = (page: Page) => press(page, 'Delete');
export const saveAddress = (page: Page) => press(page, 'Save Address');

export async function moveTo(page: Page, state: string, newState: string): Promise<void> {
  await press(page, `State: ${state}`);
  await fill(page, { 'Search...': newState });
  await press(page, newState);
}

/** From the bag, by the name of who lives there. */
export async function deliverTo(page: Page, name: string): Promise<void> {
  await press(page, 'CHOOSE ADDRESS');
  await press(page, `DELIVER HERE, ${name}`);
}

export const seeDestination = (page: Page, address: string) => see(page, `Deliver to ${address}`);

// Paying, on the shop's own checkout page

const checkout = (page: Page) => page.frameLocator('iframe');

export const checkOut = (page: Page) => press(page, /^Checkout/);
export const buyNow = (page: Page) => press(page, 'Buy Now');

export async function pay(page: Page): Promise<void> {
  await checkout(page).getByText('Complete order').click();
  await checkout(page).getByText('Thank you, Ada').waitFor();
}

export const continueShopping = (page: Page) => checkout(page).getByText('Continue shopping').click();
