// What a shopper does, in the words of a shopper. Only here stands how today's screens want it done, so a new screen
// changes a verb and no journey.
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Product } from '../local-backend/shopify/catalogue/records';
import { shop } from '../local-backend/shopify/service';
import type { RunningApp } from './app';
import { hear, pressInMessage } from './messages';
import {
  button,
  choose,
  field,
  fill,
  flingAway,
  follow,
  openPage,
  openTab,
  press,
  repeatUntil,
  restOn,
  see,
  seeNoMore,
  tap,
  text,
  tick,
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
  await tap(page, 'Login to an existing account');
  await fill(page, { Email: email, Password: password });
  await press(page, 'Login');
}

export const openLogin = (page: Page) => tap(page, 'LOGIN');

/** The code that the shop has just sent to a phone number or an e-mail address. */
async function codeFor({ backend }: RunningApp, address: string): Promise<string> {
  const sent = (await (await fetch(`${backend.url}/otp/codes`)).json()) as { to: string; code: string }[];
  return sent.find(({ to }) => to === address)?.code ?? '';
}

/** From the login of Halvorn's theme. The first code is a wrong one. */
export async function logInByPhone(app: RunningApp, page: Page, phone: string): Promise<void> {
  await fill(page, { 'Phone number': phone });
  await press(page, 'SEND OTP');
  // The last digit sends it.
  await fill(page, { 'Enter OTP': '000000' });
  await hear(page, 'Incorrect OTP please try again, 2 attempts left');
  await fill(page, { 'Enter OTP': await codeFor(app, `+91${phone}`) });
}

/** From a page that offers it. */
export async function logInByEmail(app: RunningApp, page: Page, email: string): Promise<void> {
  await tap(page, 'Log in with a code to your e-mail');
  await fill(page, { Email: email });
  await press(page, 'Request OTP');
  await field(page, 'Enter OTP').waitFor();
  await fill(page, { 'Enter OTP': await codeFor(app, email) });
  await press(page, 'Verify OTP');
}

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
  await openLogin(page);
  await tap(page, 'Continue with Email');
}

export async function register(page: Page, customer: Partial<NewCustomer>): Promise<void> {
  const { firstName = '', lastName = '', email = '', password = '' } = customer;
  const names = { 'First Name': firstName, 'Last Name': lastName, Email: email };
  await fill(page, { ...names, Password: password, 'Confirm Password': password });
  const terms = page.getByRole('checkbox', { name: 'I agree to the Terms of Service' });
  if (!(await terms.isChecked())) await terms.click();
  await press(page, 'Register');
}

export const openAccount = (page: Page) => follow(page, '/account');
export const seeAccountOf = (page: Page, name: string) => see(page, name);

export async function changeFirstName(page: Page, firstName: string): Promise<void> {
  await openPage(page, 'MyProfile');
  await fill(page, { 'First Name': firstName });
  await press(page, 'Update account');
}

export async function openLastOrder(page: Page): Promise<void> {
  await openAccount(page);
  await tap(page, 'Orders');
  await press(page, /^ORDER ID/);
}

// Finding something

/** From the home page to a kind of garment. */
export const browse = (page: Page, kind: string) => tap(page, kind);
export const pickFromMenu = (page: Page, entry: string) =>
  page.getByTestId('page-DrawerMenu').getByText(entry, { exact: true }).click();

/** From the menu, whose entry is called as in the language that the app is in. */
export async function changeLanguage(page: Page, entry: string, language: string): Promise<void> {
  await openTab(page, 'Menu');
  await pickFromMenu(page, entry);
  await choose(page, language);
}

/** A product in a list. */
export const listed = (page: Page, title: string) => button(page, new RegExp(`^${title}`));
export const seeListed = (page: Page, title: string) => listed(page, title).waitFor();
export const seeUnlisted = (page: Page, title: string) => listed(page, title).waitFor({ state: 'detached' });

/** Whether a product in a list has a row to itself. */
export async function isWide(page: Page, title: string): Promise<boolean> {
  const place = await listed(page, title).boundingBox();
  return Number(place?.width) > 300;
}

export const openCollection = (page: Page, handle: string) => follow(page, `/collections/${handle}`);

/** Adds to what a list is narrowed to: a choice for each kind of filter. */
export async function filterBy(page: Page, choices: Record<string, string>): Promise<void> {
  await press(page, 'Filter');
  for (const [kind, choice] of Object.entries(choices)) {
    await openTab(page, kind);
    await tick(page, choice);
  }
  await press(page, 'Apply Filters');
}

/** Draws the marker of the highest price half the way down. */
export async function drawPriceDown(page: Page): Promise<void> {
  const [lowest, highest] = await Promise.all(
    ['Lowest price', 'Highest price'].map((name) => page.getByLabel(name).boundingBox()),
  );
  assert.ok(lowest && highest);
  const y = highest.y + highest.height / 2;
  await page.mouse.move(highest.x + 10, y);
  await page.mouse.down();
  await page.mouse.move((lowest.x + highest.x) / 2 + 10, y, { steps: 4 });
  await page.mouse.up();
}

export async function halvePrices(page: Page): Promise<void> {
  await press(page, 'Filter');
  await openTab(page, 'Price');
  await drawPriceDown(page);
  await press(page, 'Apply Filters');
}

export async function clearFilters(page: Page): Promise<void> {
  await press(page, 'Filter');
  await press(page, 'Clear All');
  await press(page, 'Apply Filters');
}

export async function sortBy(page: Page, order: string): Promise<void> {
  await press(page, 'Sort');
  await choose(page, order);
}

/** What the shop itself was asked for when it last had to list products. */
export const lastList = ({ backend }: RunningApp) =>
  backend.requests
    .filter(({ url, body }) => url.includes('/shopify/api') && body.includes('priceRange'))
    .map(({ body }) => JSON.parse(body).variables)
    .at(-1);

/** What the filter service was asked for whenever it had to list products, as it does under the retailer's theme. */
export const listsAsked = ({ backend }: RunningApp): URLSearchParams[] =>
  backend.requests
    .filter(({ url }) => url.startsWith('/filters/') && !url.includes('build_filter_tree'))
    .map(({ url }) => new URL(url, backend.url).searchParams);

export async function scrollOn(page: Page): Promise<void> {
  await page.mouse.move(200, 600);
  await page.mouse.wheel(0, 4000);
}

/** To a product in a list that comes page by page. */
export const scrollDownTo = (page: Page, title: string) =>
  repeatUntil(text(page, title), () => scrollOn(page));

export const openSearch = (page: Page) => openTab(page, 'Search');
export const searchFor = (page: Page, words: string) =>
  field(page, 'Search for products, brands etc.').fill(words);
/** One that is suggested, or that was searched for before. */
export const pickSearch = (page: Page, words: string) => press(page, words);

// A product

export function productNamed(title: string): Product {
  const product = shop.products.find((one) => one.title === title);
  if (!product) throw new Error(`The shop has no ${title}`);
  return product;
}

const productTitle = (page: Page, title: string) =>
  page.getByRole('heading', { name: title }).locator('visible=true');
export const seeProduct = (page: Page, title: string) => productTitle(page, title).waitFor();

export async function openProduct(page: Page, title: string): Promise<void> {
  await follow(page, `/products/${productNamed(title).handle}`);
  await seeProduct(page, title);
}

/** From the home page to the first of our shirts, each of which has a page of its own. */
export const leafThroughShirts = (page: Page) => press(page, 'Leaf through our shirts');
export const turnFrom = (page: Page, title: string) => flingAway(productTitle(page, title), 340, 40);
export const titlesIn = (handle: string): string[] =>
  shop.collections.find((one) => one.handle === handle)?.products.map(({ title }) => title) ?? [];

export async function chooseSize(page: Page, size: string): Promise<void> {
  await press(page, size);
  await page.getByRole('button', { name: size, exact: true, pressed: true }).waitFor();
}

export const chooseColour = chooseSize;

/** Turns to the film among the pictures of a product, and sees it run. */
export async function watchFilm(page: Page): Promise<void> {
  await page.locator('video').locator('visible=true').scrollIntoViewIfNeeded();
  await page.waitForFunction(() => {
    const films = Array.from(document.querySelectorAll('video'));
    return films.some((film) => film.checkVisibility() && !film.paused && film.currentTime > 0);
  });
}

/** Looks closely at a picture and comes back. While it is enlarged, the other pictures are out of the way. */
export async function zoomInto(page: Page, picture: number): Promise<void> {
  await press(page, new RegExp(`, ${picture} / \\d+$`));
  const others = button(page, '1 / 4');
  await others.waitFor();
  await page.mouse.dblclick(195, 400);
  await others.waitFor({ state: 'detached' });
  await press(page, 'Close');
}

export const addToBag = (page: Page) => press(page, 'Add to Cart');
export const seePrice = (page: Page, rupees: number) => see(page, `₹ ${rupees}`);
export const seeReduction = (page: Page, percent: number) => see(page, `${percent} %`);
export const save = (page: Page, title: string) => press(page, `Save ${title}`);
export const forget = (page: Page, title: string) => press(page, `Forget ${title}`);
export const openSaved = (page: Page) => openPage(page, 'WishList');
export const seeNothingSaved = (page: Page) => see(page, 'No items');

export const seeReviews = (page: Page, count: number) => see(page, `from ${count} reviews`);

/** From the page of a product, and back to it. */
export async function writeReview(page: Page, stars: number, title: string): Promise<void> {
  await press(page, 'Add Review');
  await choose(page, `${stars} / 5`);
  await fill(page, { 'Review Title': title });
  await press(page, 'Submit Review');
}

// The bag

export const openBag = (page: Page) => follow(page, '/cart');

/** By a link to a bag that somebody has filled with the product. */
export const followToBagOf = (page: Page, title: string) =>
  follow(page, `/cart/${productNamed(title).variants[0]?.id.split('/').at(-1)}:1`);

export const seeInBag = (page: Page, count: number) =>
  count === 0
    ? see(page, 'Your Cart is Empty')
    : button(page, new RegExp(`^Checkout, ${count} Items`)).waitFor();

/** How many pieces the home screen says are in it. */
export const seeBadge = (page: Page, count: number) =>
  page.getByRole('tab', { name: 'Bag' }).getByText(String(count), { exact: true }).waitFor();

/** Ends in the bag. */
export async function putIntoBag(page: Page, title: string): Promise<void> {
  await openProduct(page, title);
  await addToBag(page);
  await hear(page, 'Added to cart');
  await openBag(page);
  await text(page, title).waitFor();
}

/** By the message that it is there. */
export const followIntoBag = (page: Page) => pressInMessage(page, 'View Cart', () => addToBag(page));

/** From the home page. The sizes are those of the bundle's last products, beginning with the last one. */
export async function pickFromBundle(page: Page, title: string, sizes: string[]): Promise<void> {
  await tap(page, 'Outfits that go together');
  await press(page, `EXPLORE BUNDLES: ${title}`);
  for (const size of sizes) {
    await press(page, 'Select Size');
    await press(page, size);
  }
}

export const buyPicked = (page: Page) => press(page, 'Add items to cart');

export const takeOneMore = (page: Page) => press(page, 'One more');
/** One after another, with a finger that stays on the control. */
export async function takeMore(page: Page, counts: number[]): Promise<void> {
  const tapAgain = await restOn(button(page, 'One more'));
  for (const count of counts) {
    await tapAgain();
    await seeInBag(page, count);
  }
}
export const seeSaved = (page: Page, rupees: number) => see(page, `You saved ₹ ${rupees} on this order.`);
export const takeOut = (page: Page, title: string) => press(page, `Remove ${title}`);
export const seeToPay = (page: Page, rupees: number) =>
  button(page, new RegExp(`^Checkout, .*₹ ${rupees}$`)).waitFor();

export async function writeNote(page: Page, note: string): Promise<void> {
  await press(page, /^(Add|Edit) Note$/);
  await fill(page, { 'Order Notes': note });
  await press(page, 'Save Note');
}

export const openCodes = (page: Page) => press(page, 'Apply Coupon');

export async function enterCode(page: Page, code: string): Promise<void> {
  await fill(page, { 'Enter Coupon Code': code });
  await press(page, 'APPLY');
}

/** One of those on offer. */
export async function pickCode(page: Page, code: string): Promise<void> {
  await press(page, `Apply ${code}`);
  await press(page, 'YAY!');
}

export const removeCode = (page: Page, code: string) => press(page, `Remove ${code}`);

export async function payWithGiftCard(page: Page, code: string): Promise<void> {
  await openPage(page, 'gift-cards');
  await tap(page, code);
  await page.getByText(`Gift card …${code.slice(-4)} pays`).waitFor();
}

export async function keepGiftCard(page: Page): Promise<void> {
  await tap(page, 'Keep the gift card');
  await seeNoMore(page, 'Keep the gift card');
}

// Where an order goes

export async function openAddresses(page: Page): Promise<void> {
  await openAccount(page);
  await tap(page, 'Address');
}

/** Opens the form for an address of Mira's, in Austin. */
export async function enterAddress(page: Page, street: string): Promise<void> {
  await press(page, 'Add New Address');
  await press(page, 'Country');
  await press(page, 'United States');
  await press(page, 'State');
  await press(page, 'Texas');
  await fill(page, { 'First Name': 'Mira', 'Last Name': 'Shah', Address: street, City: 'Austin' });
  await fill(page, { 'Zip/Postal Code': '78701', Phone: '+15125550100' });
}

/** The one that was added last. */
export const editAddress = (page: Page) => press(page, 'Edit');
export async function deleteAddress(page: Page): Promise<void> {
  await press(page, 'Delete');
  await page.getByRole('alertdialog').getByText('Delete', { exact: true }).click();
}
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
  await see(page, 'Thank You!');
}

export const continueShopping = (page: Page) => press(page, 'Continue Shopping');

// The stores

/** From a page whose header shows the shopper's pincode. */
export const openStoreFinder = (page: Page, pincode: string) => press(page, pincode);

export async function findStoresNear(page: Page, pincode: string): Promise<void> {
  const label = 'Search by pincode';
  await press(page, label);
  await fill(page, { [label]: pincode });
  await field(page, label).press('Enter');
}

/** Opens the one visit that is in the bag, and gives its day. */
export async function openVisit(page: Page): Promise<string | null> {
  const visits = page.getByRole('button', { name: /^VIEW APPOINTMENT DETAILS/ }).locator('visible=true');
  await visits.first().waitFor();
  assert.equal(await visits.count(), 1);
  await press(page, /^VIEW APPOINTMENT DETAILS/);
  return page.getByText(/^\d{4}-\d\d-\d\d$/).textContent();
}

/** From the open visit to the evening of the next day, and back to the bag. */
export async function moveVisitByADay(page: Page): Promise<void> {
  await press(page, 'EDIT APPOINTMENT DETAILS');
  const evening = page.getByRole('radio', { name: '7:00 PM - 9:00 PM' });
  await evening.waitFor();
  await page.locator('[role=radio][aria-checked=true] + [role=radio]').first().click();
  await evening.click();
  await press(page, 'SAVE CHANGES');
  await press(page, 'GO TO CART');
}

/** Starts the film on the stores' page, and sees it run. */
export async function watchStoreFilm(page: Page) {
  // Its buttons fade after a while, which a busy machine must not let pass.
  await page.clock.setFixedTime(Date.now());
  await openPage(page, 'OurStore');
  await press(page, 'Play');
  const film = await page.locator('video').locator('visible=true').elementHandle();
  await page.waitForFunction((video) => (video as HTMLVideoElement).currentTime > 0, film);
  return {
    isPlaying: () => page.evaluate((video) => !(video as HTMLVideoElement).paused, film),
    seeStop: () => page.waitForFunction((video) => (video as HTMLVideoElement).paused, film),
  };
}
