/*
 * Drives the wish-list extension from outside and checks which hearts show in the app's storage
 * while requests run, fail or come late. `start` activates the plugin as a start of the app does,
 * `tap` runs the heart's action without waiting, and `report` and `emitEvent` tell of logins and
 * logouts. What is asserted before `settled` is the immediate effect; what is asserted after it is
 * what the service's answers made of it. Storage, session ids and the backend's lists of requests
 * and faults are shared, so the order of resets inside a test matters.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import type { Listener } from '@plovista/core/hooks/points';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { openShop } from '@plovista/shopify/testing/openShop';
import { onlineManager } from '@tanstack/react-query';
import { waitFor } from '@testing-library/react-native';
import { plugins } from '../../../shop/plugins';
import { isListUnread } from './savedItems';
import { inSession } from './session';
import { forgetSession } from './sessionIds';
import { TOGGLE_WISHLIST } from './toggleWishlist';
import { DeleteList, ShareList } from './wholeList';
import { wishlistPlus } from './wishlistPlus';

const shop = openShop({ TOGGLE_WISHLIST });
const arjun = { email: 'arjun@halvorn.example' };
/**
 * Compared with whole request bodies, so order and encoding count: URLSearchParams writes the @ as
 * %40.
 */
const asArjun = 'useremail=arjun%40halvorn.example&useragenttype=mobileApp';

/** Each start of the app listens anew. */
let report: Listener<'analytics-event-v2'>;
// A later start replaces the listener, so `report` reaches only the start that ran last.
jest.spyOn(analytics, 'onTrack').mockImplementation((listener) => {
  report = listener;
});

/**
 * The process lives on, so a restart loses only what the test clears by hand before calling this.
 */
const start = () => wishlistPlus.activate({ id: wishlistPlus.id, settings: plugins[wishlistPlus.id] });

/** Completes when nothing waits for the service any more. */
const settled = () => inSession(async () => {});

/** The number of one of the shop's products. */
const product = (index: number) => Number(shop.records.products[index]?.id.split('/').at(-1));

/** Taps hearts, one right after the other. */
function tap(...ids: number[]): void {
  for (const id of ids) {
    // The video comes first, so the image has to be picked by its type; taking the first medium
    // would send VIDEO.jpg.
    const media = ['VIDEO', 'IMAGE'].map((mediaContentType) => ({
      node: { mediaContentType, image: { url: `${mediaContentType}.jpg` } },
    }));
    const node = {
      id: `gid://shopify/Product/${id}`,
      variants: { edges: [{ node: { id: `gid://shopify/ProductVariant/${id}001` } }] },
      media: { edges: media },
    };
    // Not awaited, so several taps overlap as they do under a quick thumb.
    void shop.run({ action: 'TOGGLE_WISHLIST', product: { node }, user: null });
  }
}

function saved(): unknown {
  // Each look at the list also checks that the separately stored count agrees with it.
  const { saved_items: ids, saved_items_count: count } = appStorageApi().getState();
  expect(ids).toHaveLength(Number(count));
  return ids;
}

/**
 * Bodies in the order in which they were sent, since the requests were last emptied.
 */
const asked = (path: string) =>
  shop.backend.requests.filter(({ url }) => url.includes(path)).map(({ body }) => body);

beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await forgetSession();
  appStorageApi().setState({ saved_items: [], saved_items_count: 0 });
  start();
  await settled();
  // The start above registers a guest; without this, that request would count in the tests that
  // check registrations.
  shop.backend.requests.length = 0;
});

test('hearts are still filled at the next start, those of customers on another phone too', async () => {
  const [one, other] = [product(0), product(1)];
  tap(one, other);
  expect(saved()).toEqual([one, other]);
  await settled();
  // Product 12 would give epi "12001" and empi "12". The first request holds one item although two
  // hearts were tapped: each heart is sent on its own.
  const item = { epi: `${one}001`, empi: String(one), du: 'IMAGE.jpg' };
  expect(new URLSearchParams(asked('update-ctx')[0]).get('a')).toBe(JSON.stringify([item]));

  appStorageApi().setState({ saved_items: [], saved_items_count: 0 });
  start();
  await waitFor(() => expect(saved()).toEqual([one, other]));
  // The session ids outlived the start, so nobody is registered a second time.
  expect(asked('generate-regid')).toEqual([]);

  // The list of the phone comes after that of the customer.
  shop.backend.faults.push({ match: 'fetch-user-list', delay: 60, times: 1 });
  appStorageApi().setState({ user: arjun });
  start();
  await settled();
  // 80 ms outlast the delay of 60, so a late answer with the guest's list has had its chance to
  // overwrite the customer's.
  await new Promise((resolve) => setTimeout(resolve, 80));
  expect(saved()).toEqual([]);
  tap(other);
  await settled();
  // Without stored ids this is like another phone: the list can be found only through the
  // customer's email.
  await forgetSession();
  start();
  await settled();
  expect(saved()).toEqual([other]);
  expect(new Set(asked('generate-regid'))).toEqual(new Set([asArjun]));
});

test('what is saved while a customer logs in is filled at once, and goes to their list', async () => {
  tap(product(0));
  await settled();
  // Holds the login open for 50 ms, so that the next heart falls into it.
  shop.backend.faults.push({ match: 'generate-regid', delay: 50 });
  report('user_login', arjun);
  tap(product(1));
  expect(saved()).toEqual([product(0), product(1)]);
  await settled();
  // The heart tapped before the login belonged to the guest and goes; the one tapped during the
  // login stays.
  expect(saved()).toEqual([product(1)]);
});

test('a change that the service does not take is undone, and the shopper reads so', async () => {
  const [one, other] = [product(0), product(1)];
  tap(one, other);
  await settled();
  shop.backend.faults.push({ match: 'update-ctx', status: 503 });
  tap(one);
  expect(saved()).toEqual([other]);
  await settled();
  // The undone removal puts the product back at the end, hence the changed order.
  expect(saved()).toEqual([other, one]);
  expect(shop.messages()).toEqual(['Something went wrong']);
  // On and off again: the service knows of neither.
  tap(product(2), product(2));
  await settled();
  expect(saved()).toEqual([other, one]);
});

test('the list leaves with its customer, whatever the service still answers', async () => {
  appStorageApi().setState({ user: arjun });
  start();
  tap(product(0));
  await settled();
  // Answers about lists come 50 ms late, so the reading and the heart below are still under way at
  // the logout.
  shop.backend.faults.push({ match: '/lists/', delay: 50 });
  start();
  tap(product(1));
  appStorageApi().setState({ user: {} });
  report('user_logout');
  emitEvent('user.logout', {});
  tap(product(2));
  expect(saved()).toEqual([product(2)]);
  // Notes the list at each change of the storage. A customer's heart that flashed up only briefly
  // would add a second value to the set.
  const seen: unknown[] = [];
  const stop = appStorageApi().subscribe(() => seen.push(saved()));
  await settled();
  stop();
  expect(new Set(seen.map(String))).toEqual(new Set([String(product(2))]));
  const asGuest = asked('generate-regid').filter((form) => form !== asArjun);
  // The logout was told twice, by report and by event, yet only one guest may be registered.
  expect(asGuest).toEqual([expect.stringMatching(/^uuid=/)]);

  report('user_login', arjun);
  await settled();
  expect(saved()).toEqual([product(0), product(1)]);
});

test('the list comes back with its customer, whether or not a login is reported', async () => {
  // The requests are not emptied between the first two calls, so the second one also proves that a
  // late report registers nobody again.
  const comeBack = async () => {
    appStorageApi().setState({ user: arjun });
    await settled();
    expect(asked('generate-regid')).toEqual([asArjun]);
  };
  report('user_login', arjun);
  await comeBack();
  // The report may also come last.
  report('user_login', arjun);
  await comeBack();
  tap(product(0));
  await settled();
  // No report of a logout here: the event alone has to end the session.
  appStorageApi().setState({ user: null });
  emitEvent('user.logout', {});
  await settled();
  expect(saved()).toEqual([]);

  shop.backend.requests.length = 0;
  await comeBack();
  expect(saved()).toEqual([product(0)]);
});

describe('at the next start', () => {
  const restart = async (user: { email?: string; id?: string }) => {
    appStorageApi().setState({ user, saved_items: [], saved_items_count: 0 });
    start();
    await settled();
  };
  const byPhone = { id: 'gid://shopify/Customer/7' };

  it('whose login has run out keeps the list, and finds it after the next login', async () => {
    await restart(byPhone);
    tap(product(0));
    await settled();
    // This id tells a login that ran out from a logout. The next test leaves it unset, and there
    // the guest gets nothing.
    appStorageApi().setState({ formerCustomerId: byPhone.id });
    await restart({});
    await waitFor(() => expect(saved()).toEqual([product(0)]));
    appStorageApi().setState({ formerCustomerId: null });
    await restart(byPhone);
    await waitFor(() => expect(saved()).toEqual([product(0)]));
  });

  it.each([[arjun], [byPhone]])(
    'a guest gets no list of %j, whose logout the app did not outlive',
    async (customer) => {
      await restart(customer);
      tap(product(0));
      await settled();
      await restart({});
      tap(product(1));
      await settled();
      expect(saved()).toEqual([product(1)]);
    },
  );

  it('another customer changes none of theirs, not even while the service is down', async () => {
    await restart(arjun);
    tap(product(0));
    await settled();
    // The new customer cannot be registered, so their heart must not fall back on the list of the
    // customer before.
    shop.backend.faults.push({ match: 'generate-regid', status: 503 });
    await restart({ email: 'leela@halvorn.example' });
    tap(product(1));
    await settled();
    shop.backend.faults.length = 0;
    await restart(arjun);
    expect(saved()).toEqual([product(0)]);
  });
});

test('whom the service could not register gets a list with the next heart', async () => {
  await forgetSession();
  // Fails once: the registration at the start is refused, and the heart's own attempt gets
  // through.
  shop.backend.faults.push({ match: 'generate-regid', status: 503, times: 1 });
  start();
  tap(product(0));
  await settled();
  expect(saved()).toEqual([product(0)]);

  shop.backend.faults.push({ match: 'generate-regid', status: 503, times: 1 });
  report('user_login', arjun);
  appStorageApi().setState({ user: arjun });
  await settled();
  tap(product(1));
  await settled();
  expect(saved()).toEqual([product(1)]);
});

test('a customer whose list could not be read at the login gets it as soon as the service answers', async () => {
  report('user_login', arjun);
  appStorageApi().setState({ user: arjun });
  tap(product(0));
  await settled();
  // The first round fails at the registration, the second at the reading of the list; both must
  // leave the list marked as unread.
  for (const match of ['generate-regid', 'fetch-user-list']) {
    appStorageApi().setState({ user: null });
    report('user_logout');
    await settled();
    shop.backend.faults.push({ match, status: 503 });
    report('user_login', arjun);
    appStorageApi().setState({ user: arjun });
    await settled();
    expect([saved(), isListUnread.get()]).toEqual([[], true]);
    shop.backend.faults.length = 0;
    // Going offline and back online brings about the second chance on which the list is read
    // again.
    onlineManager.setOnline(false);
    onlineManager.setOnline(true);
    await waitFor(() => expect(saved()).toEqual([product(0)]));
    await settled();
    expect(isListUnread.get()).toBe(false);
  }
});

test('a heart that the service refuses with a good status is undone', async () => {
  // Status 200 is not enough: an empty answer and one that holds an error both count as refusals.
  for (const body of ['', { error: 'The list is full' }]) {
    shop.backend.faults.push({ match: 'update-ctx', status: 200, body, times: 1 });
    tap(product(0));
    await settled();
    expect(saved()).toEqual([]);
  }
  expect(shop.messages()).toEqual(['Something went wrong', 'Something went wrong']);
});

test('the whole list is deleted and sent, or the shopper sees that it was not', async () => {
  tap(product(0), product(1));
  await settled();
  shop.backend.faults.push(
    { match: 'delete-list', status: 503, times: 1 },
    { match: 'emailList', status: 503, times: 1 },
  );
  const deleted = DeleteList();
  // The list empties before the service has answered, and comes back in its old order after the
  // refusal.
  expect(saved()).toEqual([]);
  await deleted;
  expect(saved()).toEqual([product(0), product(1)]);
  await ShareList('kim@halvorn.example', 'Ada');
  await ShareList('kim@halvorn.example', 'Ada');
  expect(shop.messages()).toEqual([
    'Something went wrong',
    'Something went wrong',
    'Your wishlist is on its way to kim@halvorn.example',
  ]);
  // For a deletion, unlike for a heart, an empty answer counts as done.
  shop.backend.faults.push({ match: 'delete-list', status: 200, body: '', times: 1 });
  await DeleteList();
  expect(saved()).toEqual([]);
  // A new start reads the list from the service, which shows that it is gone there too.
  start();
  await settled();
  expect(saved()).toEqual([]);

  tap(product(0));
  await settled();
  shop.backend.faults.push({ match: 'delete-list', isLost: true, times: 1 });
  await DeleteList();
  await waitFor(() => expect(saved()).toEqual([]));
});
