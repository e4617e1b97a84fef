/*
 * Starts the commerce service on a local server and talks to it over HTTP, as an app would. Both
 * tests share one shop that is made once for the file, so whatever one of them changes stays
 * changed for the other. Each request goes through `post`, which adds the shop's storefront token,
 * and `ask` wraps it for GraphQL queries.
 */
import values from '../../shop.json';
import { type Backend, startBackend } from '../http';
import { signIn } from '../shopify/customers/sessions';
import { createShopify } from '../shopify/service';
import { createCommerce } from './service';

let backend: Backend;
const { shop } = createShopify();

beforeAll(async () => {
  backend = await startBackend({ commerce: createCommerce(shop) });
});
afterAll(() => backend.close());

const post = (path: string, body: unknown) =>
  fetch(`${backend.url}/commerce${path}`, {
    method: 'POST',
    headers: { 'x-shopify-storefront-access-token': values.storefrontToken },
    body: JSON.stringify(body),
  });

const ask = async (query: string) => (await post('/v1', { query })).json();

test('a new review comes first and counts', async () => {
  const productId = shop.products.find(({ handle }) => handle === 'navy-pique-polo')?.id;
  const summary = `{ judgemeReviewCount(productId: "${productId}") { total_reviews } }`;
  const { total_reviews: before } = (await ask(summary)).data.judgemeReviewCount;
  const review = (rating: number) =>
    `mutation { judgemeReviews(data: {product_id: "${productId}", name: "Ira", email: "ira@halvorn.example", rating: ${rating}, title: "Good", body: "It is."}) }`;
  // A rating of 6 is out of range, so the resolver throws and the nullable field comes back as
  // null. Nothing is stored, which is why the count below grows by one and not by two.
  expect((await ask(review(6))).data.judgemeReviews).toBeNull();
  expect((await ask(review(4))).data.judgemeReviews).toBeTruthy();
  // The service gives its totals as text, so the old one has to become a number before one is
  // added.
  expect((await ask(summary)).data.judgemeReviewCount.total_reviews).toBe(String(Number(before) + 1));
  const list = `{ judgemeReviews(productId: "${productId}", perPage: 1, currentPage: 1) { reviews { title reviewer { name } } } }`;
  expect((await ask(list)).data.judgemeReviews.reviews).toEqual([
    { title: 'Good', reviewer: { name: 'Ira' } },
  ]);
});

test('an account is deleted for the one who is signed in to it', async () => {
  const [arjun, kabir] = shop.customers;
  if (!arjun || !kabir) throw new Error('no customers');
  const { accessToken: customerAccessToken } = signIn(shop, kabir);
  // Kabir's token with Arjun's address has to fail first, because the next call ends Kabir's
  // account.
  expect((await post('/account-delete', { customerAccessToken, email: arjun.email })).status).toBe(401);
  expect((await post('/account-delete', { customerAccessToken, email: kabir.email })).status).toBe(200);
  expect(shop.customers).not.toContain(kabir);
  expect(shop.customers).toContain(arjun);
});
