/*
 * Tests the shop's backend from outside, over HTTP, as the storefront and a browser would use it.
 * Before each test a new shop and server are made, and the shop is also held here, so that a test
 * can set stock or look up ids in the very records that the server answers from. Most tests send
 * GraphQL through ask, which fails on any error in the answer; those that expect a refusal of the
 * request itself use send and read the reply themselves. The expected numbers rest on the shop's
 * sample data.
 */
import sharp from 'sharp';
import values from '../../shop.json';
import { type Backend, startBackend } from '../http';
import { demoShopper } from '../plovista/serverActions';
import { search } from './catalogue/search';
import { issuePass } from './customers/multipass';
import { createShopify } from './service';

type Json = Record<string, unknown>;

let backend: Backend;
let shop: ReturnType<typeof createShopify>['shop'];

// A new shop each time keeps sold stock, changed passwords and used links from reaching the next
// test.
beforeEach(async () => {
  const created = createShopify();
  shop = created.shop;
  backend = await startBackend({ shopify: created.shopify });
});
afterEach(() => backend.close());

/**
 * Headers that are passed in replace the default instead of adding to it, so {} sends a request
 * without a token.
 */
const send = (
  body: unknown,
  headers: Record<string, string> = { 'x-shopify-storefront-access-token': values.storefrontToken },
) =>
  fetch(`${backend.url}/shopify/api/2025-01/graphql.json`, {
    method: 'POST',
    headers,
    body: JSON.stringify(body),
  });

/** The first root field of an answer without errors. */
async function ask<Answer>(query: string, variables: Json = {}): Promise<Answer> {
  const { data, errors } = (await (await send({ query, variables })).json()) as {
    data?: Record<string, Answer>;
    errors?: unknown;
  };
  // Checked before the data is read: otherwise a failed query could pass for a record that is
  // null.
  expect(errors).toBeUndefined();
  return Object.values(data ?? {})[0] as Answer;
}

/**
 * The text closes the cart's own braces and goes on with the fields beside it, so it has to stand
 * directly inside the braces of a mutation's payload.
 */
const cartFields = `cart {
  id checkoutUrl totalQuantity
  cost { subtotalAmount { amount } totalAmount { amount } }
  discountCodes { code applicable }
  lines(first: 10) { nodes { id quantity merchandise { ... on ProductVariant { id } } } }
} userErrors { code field } warnings { code }`;

/**
 * The cart is null when a change is refused, and the reason is then in userErrors; a warning comes
 * together with a changed cart. Amounts are decimal texts, not numbers.
 */
interface CartAnswer {
  cart: {
    id: string;
    checkoutUrl: string;
    totalQuantity: number;
    cost: { subtotalAmount: { amount: string }; totalAmount: { amount: string } };
    discountCodes: { code: string; applicable: boolean }[];
    lines: { nodes: { id: string; quantity: number; merchandise: { id: string } }[] };
  } | null;
  userErrors: { code: string; field: string[] }[];
  warnings: { code: string }[];
}

const addLines = `mutation ($id: ID!, $lines: [CartLineInput!]!) { cartLinesAdd(cartId: $id, lines: $lines) { ${cartFields} } }`;

/**
 * Gives the live record and not a copy, so setting its stock changes what the server sells. The
 * throw names the handle if the sample data no longer has it.
 */
const variantOf = (handle: string) => {
  const variant = shop.products.find((product) => product.handle === handle)?.variants[0];
  if (!variant) throw new Error(handle);
  return variant;
};

/**
 * Undefined means that the sign-in was refused, which the tests of passwords rely on.
 */
async function signIn(
  email = 'arjun@halvorn.example',
  password = 'linen-and-tea',
): Promise<string | undefined> {
  const { customerAccessToken } = await ask<{ customerAccessToken: { accessToken: string } | null }>(
    'mutation ($input: CustomerAccessTokenCreateInput!) { customerAccessTokenCreate(input: $input) { customerAccessToken { accessToken } } }',
    { input: { email, password } },
  );
  return customerAccessToken?.accessToken;
}

/**
 * Reversed, so that an order just placed comes first. A token that no longer holds makes the whole
 * customer null, and ask then returns null.
 */
const ordersOf = (token: unknown) =>
  ask<{
    orders: {
      nodes: { id: string; totalPrice: { amount: string }; lineItems: { nodes: { quantity: number }[] } }[];
    };
  }>(
    `query ($token: String!) { customer(customerAccessToken: $token) { orders(first: 20, reverse: true) {
      nodes { id totalPrice { amount } lineItems(first: 5) { nodes { quantity } } }
    } } }`,
    { token },
  );

test('a cart lives until it is ordered', async () => {
  const shirt = variantOf('white-oxford-button-down-shirt');
  const polo = variantOf('navy-pique-polo');
  // Fewer than the three that are asked for below: the cart takes 2, which with the 2 shirts makes
  // 4, and warns about the rest.
  polo.stock = 2;
  const token = await signIn();
  const { cart } = await ask<CartAnswer>(
    `mutation ($input: CartInput) @inContext(country: IN, language: EN) { cartCreate(input: $input) { ${cartFields} } }`,
    {
      input: {
        lines: [{ merchandiseId: shirt.id, quantity: 2 }],
        buyerIdentity: { customerAccessToken: token },
      },
    },
  );
  const id = cart?.id;

  const added = await ask<CartAnswer>(addLines, { id, lines: [{ merchandiseId: polo.id, quantity: 3 }] });
  expect(added).toMatchObject({
    cart: { totalQuantity: 4 },
    warnings: [{ code: 'MERCHANDISE_NOT_ENOUGH_STOCK' }],
  });
  // A line without a quantity counts as one, and the same shirt joins the line that is there: 2
  // and 1 make 3, with no third line.
  const again = await ask<CartAnswer>(addLines, { id, lines: [{ merchandiseId: shirt.id }] });
  expect(again.cart?.lines.nodes.map(({ quantity }) => quantity)).toEqual([3, 2]);

  const reduced = await ask<CartAnswer>(
    `mutation ($id: ID!, $codes: [String!]!) { cartDiscountCodesUpdate(cartId: $id, discountCodes: $codes) { ${cartFields} } }`,
    { id, codes: ['welcome10', 'DIWALI25'] },
  );
  // The code takes a tenth off: 9765 less 976.5 is 8788.5. It works in small letters and comes
  // back as it was typed, and a code that does not apply is kept and marked so.
  expect(reduced.cart).toMatchObject({
    // The buyer is a member, who saves on each garment besides.
    cost: { subtotalAmount: { amount: '9765.0' }, totalAmount: { amount: '8788.5' } },
    discountCodes: [
      { code: 'welcome10', applicable: true },
      { code: 'DIWALI25', applicable: false },
    ],
  });

  const checkout = String(cart?.checkoutUrl);
  expect(await (await fetch(checkout)).text()).toContain('₹ 9,765');
  // The postcode is left out on purpose, for the first attempt to be turned down; the later ones
  // add it.
  const form = {
    email: 'arjun@halvorn.example',
    firstName: 'Arjun',
    lastName: 'Mehta',
    address1: '19 Carter Road',
    city: 'Mumbai',
    phone: '1',
    country: 'IN',
    delivery: 'express',
  };
  const incomplete = await fetch(checkout, { method: 'POST', body: new URLSearchParams(form) });
  expect(incomplete.status).toBe(422);
  // Stands for a page that was opened before the bag changed: what it showed no longer agrees with
  // the cart, so the order is not placed and the cart is still there for the next attempt.
  const shown = { ...form, zip: '400050', shown: 'another bag' };
  const changed = await fetch(checkout, { method: 'POST', body: new URLSearchParams(shown) });
  expect(await changed.text()).toContain('Your bag has changed');
  // Without manual redirects fetch would follow to the thank-you page at once, and its address
  // could not be read from the header.
  const done = await fetch(checkout, {
    method: 'POST',
    body: new URLSearchParams({ ...form, zip: '400050' }),
    redirect: 'manual',
  });
  expect(done.headers.get('location')).toMatch(/\/checkouts\/.+\/thank_you$/);
  expect((await fetch(String(done.headers.get('location')))).status).toBe(200);

  const { orders } = await ordersOf(token);
  // The 8788.5 of the cart and 250 for express delivery make 9038.5.
  expect(orders.nodes[0]).toMatchObject({
    totalPrice: { amount: '9038.5' },
    lineItems: { nodes: [{ quantity: 3 }, { quantity: 2 }] },
  });
  expect(polo.stock).toBe(0);
  expect(await ask('query ($id: ID!) { cart(id: $id) { id } }', { id })).toBeNull();
  // The cart's id is well formed but its cart is gone, which a mutation reports as a user error,
  // not as an error of the query.
  expect(await ask<CartAnswer>(addLines, { id, lines: [] })).toMatchObject({
    cart: null,
    userErrors: [{ code: 'INVALID', field: ['cartId'] }],
  });
});

test('a refused change leaves the cart as it was', async () => {
  const { id: merchandiseId } = variantOf('white-oxford-button-down-shirt');
  const { cart } = await ask<CartAnswer>(
    `mutation ($input: CartInput) { cartCreate(input: $input) { ${cartFields} } }`,
    {
      input: { lines: [{ merchandiseId }] },
    },
  );
  // A valid form of id that belongs to no variant, so the refusal comes from the cart and not from
  // the check of the id.
  const gone = 'gid://shopify/ProductVariant/1';
  const refused = await ask<CartAnswer>(addLines, {
    id: cart?.id,
    lines: [{ merchandiseId, quantity: 4 }, { merchandiseId: gone }],
  });
  // The path counts lines from 0, so '1' is the second line, the one that cannot be found.
  expect(refused).toMatchObject({
    cart: null,
    userErrors: [{ code: 'INVALID', field: ['lines', '1', 'merchandiseId'] }],
  });
  // The first line was good by itself, but it must not be kept: the total is still 1 and not 5.
  expect(await ask('query ($id: ID!) { cart(id: $id) { totalQuantity } }', { id: cart?.id })).toEqual({
    totalQuantity: 1,
  });
});

/**
 * The input of a filter value is JSON in a text, to be parsed and sent back as a filter.
 */
interface Products {
  products: {
    edges: { cursor: string; node: { id: string } }[];
    pageInfo: { hasNextPage: boolean; hasPreviousPage: boolean };
    filters: { label: string; type: string; values: { count: number; input: string }[] }[];
  };
}

const collection = `query ($filters: [ProductFilter!], $first: Int, $after: String, $last: Int, $before: String, $sortKey: ProductCollectionSortKeys) {
  collection(handle: "linen") {
    products(filters: $filters, first: $first, after: $after, last: $last, before: $before, sortKey: $sortKey, reverse: true) {
      edges { cursor node { id } } pageInfo { hasNextPage hasPreviousPage } filters { label type values { count input } }
    }
  }
}`;

const idsIn = ({ products }: Products) => products.edges.map(({ node }) => node.id);

// Takes each value that the filters offer, applies it on top of the chosen filter and compares the
// number of products found with the count that was promised.
test('every filter finds as many products as it counts, within what is chosen already', async () => {
  const chosen = { available: true };
  const { products } = await ask<Products>(collection, { first: 1, filters: [chosen] });
  // Availability is left out because it is the filter that is chosen already.
  const values = products.filters
    .filter(({ label }) => label !== 'Availability')
    .flatMap((filter) => filter.values);
  // Makes sure that the loop has something to check; with no values it would pass without testing
  // anything.
  expect(values.length).toBeGreaterThan(20);
  for (const { count, input } of values) {
    // 250 is the longest page allowed, so that the number found is not cut short by paging.
    const found = await ask<Products>(collection, { first: 250, filters: [chosen, JSON.parse(input)] });
    // The input is compared along with the count just so that a failure shows which filter it was.
    expect([input, idsIn(found).length]).toEqual([input, count]);
  }
});

test('a filtered list comes page by page from either end', async () => {
  // Two values of one option widen the choice: a product in either colour fits.
  const filters = [
    { variantOption: { name: 'Color', value: 'Sand' } },
    { variantOption: { name: 'Color', value: 'Sage' } },
  ];
  const all = idsIn(await ask<Products>(collection, { first: 250, filters, sortKey: 'PRICE' }));
  expect(all).toHaveLength(7);
  const walk = async (size: 'first' | 'last', from: 'after' | 'before') => {
    const pages: string[][] = [];
    // Seven products in threes need three pages. The limit of nine ends the loop if a cursor fails
    // to move on. In the first round the cursor is undefined, which JSON leaves out of the
    // variables.
    for (let cursor: string | undefined; pages.length < 9; ) {
      const answer = await ask<Products>(collection, {
        filters,
        sortKey: 'PRICE',
        [size]: 3,
        [from]: cursor,
      });
      const { edges, pageInfo } = answer.products;
      pages.push(idsIn(answer));
      // Going forward, the next page starts after the last edge; going back, it ends before the
      // first one.
      cursor = (size === 'first' ? edges.at(-1) : edges[0])?.cursor;
      if (!(size === 'first' ? pageInfo.hasNextPage : pageInfo.hasPreviousPage)) break;
    }
    return pages;
  };
  expect((await walk('first', 'after')).flat()).toEqual(all);
  // Pages come from the end of the list but keep its order within themselves, so the pages are
  // turned round and not the products in them: 5 to 7, 2 to 4 and 1 become 1, 2 to 4, 5 to 7.
  expect((await walk('last', 'before')).reverse().flat()).toEqual(all);
});

// Plain words, fields with OR, a price limit with AND, and a word to leave out. Each case says
// which titles may appear; that none is missing is not tested.
test.each([
  ['linen shirts', (title: string) => /linen/i.test(title)],
  ['title:"piqué polo" OR tag:polo', (title: string) => /polo/i.test(title)],
  ['product_type:Jackets AND variants.price:<10000', (title: string) => /Linen Blazer/.test(title)],
  ['polo -navy', (title: string) => /polo/i.test(title) && !/navy/i.test(title)],
])('the search "%s" finds what it asks for', async (query, fits) => {
  const { nodes } = await ask<{ nodes: { title: string }[] }>(
    'query ($query: String!) { search(query: $query, types: PRODUCT, first: 50) { nodes { ... on Product { title } } } }',
    { query },
  );
  // An empty answer would also pass the next check, so it is ruled out first.
  expect(nodes.length).toBeGreaterThan(0);
  expect(nodes.filter(({ title }) => !fits(title))).toEqual([]);
});

// Searches the records directly, without HTTP. A misspelt query has to give the same products in
// the same order as the right one, and at least one, since two empty lists would be equal too.
test.each([
  ['linnen', 'linen'],
  ['white shrit', 'white shirt'],
  ['trousres', 'trousers'],
])('"%s" finds what "%s" does', (typed, meant) => {
  const found = search(shop.products, typed);
  expect(found.length).toBeGreaterThan(0);
  expect(found).toEqual(search(shop.products, meant));
});

test('a request that the API would refuse is refused', async () => {
  const shopName = { query: '{ shop { name } }' };
  // No token gives 403 and a wrong one 401, before the query matters.
  expect((await send(shopName, {})).status).toBe(403);
  expect((await send(shopName, { 'x-shopify-storefront-access-token': 'wrong' })).status).toBe(401);
  // In turn: a field that the schema lacks, a list without first or last, an id that is not a
  // global one, and text that does not parse. They all come back with status 200 and the error in
  // the body.
  for (const query of [
    '{ shop { nickname } }',
    '{ products { nodes { id } } }',
    '{ product(id: "7") { id } }',
    '{',
  ]) {
    const answer = await send({ query });
    expect([query, answer.status, await answer.json()]).toEqual([
      query,
      200,
      expect.objectContaining({ errors: [expect.anything()] }),
    ]);
  }
});

test('customers sign in, by password, by a link that was sent, or by a pass', async () => {
  expect(await signIn('arjun@halvorn.example', 'guess')).toBeUndefined();
  const before = await signIn();
  expect((await ordersOf(before)).orders.nodes).toHaveLength(5);

  // The capital in the address is deliberate: the account has to be found whatever the case.
  await ask(
    'mutation { customerRecover(email: "Arjun@halvorn.example") { customerUserErrors { message } } }',
  );
  const reset =
    'mutation ($url: URL!) { customerResetByUrl(resetUrl: $url, password: "a-new-one") { customer { id } customerUserErrors { code } } }';
  const letters = (await (await fetch(`${backend.url}/shopify/outbox`)).json()) as { link: string }[];
  // The letter just sent is the last in the outbox, which also holds earlier ones.
  const link = { url: letters.at(-1)?.link };
  expect(await ask(reset, link)).toMatchObject({ customerUserErrors: [] });
  // The link works once; using it again must not set the password a second time.
  expect(await ask(reset, link)).toMatchObject({
    customer: null,
    customerUserErrors: [{ code: 'TOKEN_INVALID' }],
  });
  expect(await signIn()).toBeUndefined();
  // A reset also ends the sessions that were open before it, so the old token finds no customer.
  expect(await ordersOf(before)).toBeNull();
  expect(await signIn('arjun@halvorn.example', 'a-new-one')).toBeDefined();

  // This letter is in the outbox from the start, for a customer who was invited but has no
  // password yet.
  const { link: invitation = '' } = letters.find(({ link }) => link.includes('/activate/')) ?? {};
  expect(await (await fetch(invitation)).text()).toContain('Choose a password');
  const choose = (password: string) =>
    fetch(invitation, { method: 'POST', body: new URLSearchParams({ password }) });
  // A password that is too short must not use up the invitation, since the same link is used again
  // right after.
  expect(await (await choose('abc')).text()).toContain('at least five characters');
  await choose('first-of-all');
  expect(await signIn('invited@halvorn.example', 'first-of-all')).toBeDefined();

  // The demo's own pages let Ada in, whatever her password is by now.
  const ada = await signIn('ada@halvorn.example', 'kettle-at-six');
  const change =
    'mutation ($token: String!) { customerUpdate(customerAccessToken: $token, customer: { password: "tea-at-five" }) { customerUserErrors { code } } }';
  expect(await ask(change, { token: ada })).toMatchObject({ customerUserErrors: [] });
  expect(await ordersOf(ada)).toBeNull();
  // The change of password has ended the token from signing in, while the fixed token of the
  // demo's pages still works.
  expect(await ordersOf(demoShopper.accessToken)).not.toBeNull();

  const byPass =
    'mutation ($pass: String!) { customerAccessTokenCreateWithMultipass(multipassToken: $pass) { customerAccessToken { accessToken } customerUserErrors { code } } }';
  const pass = issuePass({ email: 'new@halvorn.example', first_name: 'Nia' });
  expect(await ask(byPass, { pass })).toMatchObject({
    customerAccessToken: { accessToken: expect.any(String) },
  });
  // Changes the end of the pass. The choice between two endings makes sure that it really differs,
  // even if the pass ends in AA already.
  const forged = `${pass.slice(0, -2)}${pass.endsWith('AA') ? 'BB' : 'AA'}`;
  expect(await ask(byPass, { pass: forged })).toMatchObject({
    customerUserErrors: [{ code: 'INVALID_MULTIPASS_REQUEST' }],
  });
});

test('the page on which a garment is designed begins with the design that it has', async () => {
  const page = (query = '') =>
    fetch(`${backend.url}/shopify/products/sage-irish-linen-shirt/?view=picarioview${query}`).then((reply) =>
      reply.text(),
    );
  // Reads the label next to each checked choice out of the page, in the order in which the page
  // lists them.
  const chosenOn = (text: string) =>
    [...text.matchAll(/ checked><span>([^<]+)/g)].map(([, choice]) => choice);
  const cart = [...shop.carts.values()].find(({ buyer }) => buyer.customer?.firstName === 'Vikram');
  // The page takes ids in base64, whose +, / and = have to be escaped in a query.
  const named = (id?: string) => encodeURIComponent(Buffer.from(String(id)).toString('base64'));
  const line = `&ck=${named(cart?.id)}&web_itemid=${named(cart?.lines[0]?.id)}`;
  expect(chosenOn(await page())).toEqual(['Button-Down', 'Single Button', 'Regular', 'One Pocket', 'None']);
  // The line in the cart has a design of its own, which differs from the product's in collar,
  // placket and the last choice; the other two stay the same.
  expect(chosenOn(await page(line))).toEqual([
    'Spread',
    'Single Button',
    'Concealed',
    'One Pocket',
    'Pocket',
  ]);
});

test('pictures fit into the size that is asked for', async () => {
  const { featuredImage } = await ask<{ featuredImage: { url: string } }>(
    '{ product(handle: "sand-irish-linen-shirt") { featuredImage { url(transform: { maxWidth: 300, maxHeight: 300 }) } } }',
  );
  const drawn = async (url: string) => sharp(await (await fetch(url)).arrayBuffer()).metadata();
  // The picture is four wide to five high, so the height meets its limit first: 300 high leaves
  // 240 wide.
  expect(await drawn(featuredImage.url)).toMatchObject({ width: 240, height: 300 });
  // Asks for the size in the file name instead, with the parameters after the first & cut off. A
  // width of 60 with the height left open gives 75.
  const smaller = featuredImage.url.replace('.jpg', '_60x.jpg').replace(/&.*/, '');
  expect(await drawn(smaller)).toMatchObject({ width: 60, height: 75 });
});
