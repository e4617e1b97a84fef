/*
 * Drives the plugin through the public analytics calls, with fake timers and a faked `http.post`,
 * and looks at the requests that come out. The queue and the session live in module variables, so
 * the tests depend on their order: each starts with the session that the one before has left, from
 * session-1 up to session-4.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { addFilter } from '@plovista/core/hooks/bus';
import type { UnknownRecord } from '@plovista/core/types';
import { http } from '@plovista/platform/http';
import { plovistaAnalytics } from './plovistaAnalytics';

// Idle work runs at once, so no test has to wait for it.
jest.mock('@plovista/platform/idle', () => ({ whenIdle: (work: () => void) => work() }));
jest.mock('@plovista/platform/installation', () => ({ installation: { getId: async () => 'phone-1' } }));

const minute = 60_000;
const answer = (data: unknown) => ({ status: 200, headers: {}, data });

let sessions = 0;
let openSession: () => Promise<unknown> = async () => ({ session_id: `session-${++sessions}` });
const post = jest.spyOn(http, 'post').mockImplementation(async (url) => {
  return answer(url.endsWith('/app-sessions') ? await openSession() : {}) as never;
});

/** The requests since the last look, each with the end of its address. */
const requests = () =>
  post.mock.calls
    .splice(0)
    .map(([url, body]) => [url.replace(/.*\/events\//, ''), body as UnknownRecord] as const);

/** The batches since the last look: their events' names, and the session that they belong to. */
const batches = () =>
  requests()
    .filter(([path]) => path === 'app-events')
    .map(([, { events }]) => {
      const list = events as UnknownRecord[];
      return [list.map(({ event_name }) => event_name).join(), list[0]?.session_id];
    });

beforeAll(() => {
  jest.useFakeTimers();
  plovistaAnalytics.activate();
});

test('a burst of events goes in one batch, in its order, under a session that ends with a long pause', async () => {
  analytics.page('cart', 'Cart');
  // Two seconds are less than the quiet time of three, so the events that follow restart the timer
  // and "screen_view" travels in their batch.
  await jest.advanceTimersByTimeAsync(2000);
  // A price of 0 is passed over for the next amount, which makes the total 500; the password must
  // arrive masked.
  analytics.track('view_cart', { price: 0, total_amount: 500, currency: 'INR', password: 'pw' });
  analytics.trackSystemEvents('initial_action');
  await jest.advanceTimersByTimeAsync(3000);
  const [session, batch, ...more] = requests();
  expect(session).toMatchObject(['app-sessions', { project_id: '9001', install_id: 'phone-1' }]);
  const sender = { install_id: 'phone-1', session_id: 'session-1' };
  expect(batch?.[1].events).toMatchObject([
    {
      event_name: 'screen_view',
      params: { screen_name: 'Cart', screen_id: 'cart' },
      total_value: 0,
      ...sender,
    },
    { event_name: 'view_cart', params: { password: '***' }, total_value: 500, currency: 'INR', ...sender },
    { event_name: 'initial_action', ...sender },
  ]);
  expect(more).toEqual([]);

  // After 29 minutes the session still counts, and "a" renews it. The 31 minutes after that exceed
  // the half hour, so "b" opens session-2.
  jest.advanceTimersByTime(29 * minute);
  analytics.track('a');
  await jest.advanceTimersByTimeAsync(3000);
  jest.advanceTimersByTime(31 * minute);
  analytics.track('b');
  await jest.advanceTimersByTimeAsync(3000);
  expect(batches()).toEqual([
    ['a', 'session-1'],
    ['b', 'session-2'],
  ]);
});

test('a flush that meets a session being opened leaves its events to the one that follows', async () => {
  analytics.track('before');
  // Advancing by nothing lets the pending promises finish, so the timer for "before" is set before
  // the clock jumps. Setting the system time then moves the clock without firing that timer.
  await jest.advanceTimersByTimeAsync(0);
  // The pause ends between the event and its flush.
  jest.setSystemTime(Date.now() + 31 * minute);
  let open = (_answer: unknown): void => {};
  openSession = () =>
    new Promise((resolve) => {
      open = resolve;
    });
  analytics.track('during');
  // The flush for "before" comes due after three of these five seconds, finds the session still
  // being opened and leaves the queue alone.
  await jest.advanceTimersByTimeAsync(5000);
  expect(batches()).toEqual([]);
  open({ session_id: 'session-3' });
  // Once the session is open, the waiting `queueEvent` for "during" sets a timer of its own, and
  // three seconds later both events go out together.
  await jest.advanceTimersByTimeAsync(3000);
  expect(batches()).toEqual([['before,during', 'session-3']]);
});

test('events go out without a session when none can be opened, and the next one tries again', async () => {
  const told = jest.spyOn(console, 'error').mockImplementation();
  jest.advanceTimersByTime(31 * minute);
  // A failed opening keeps the old id and does not renew its last use. So "lost" goes out under
  // session-3, and "found" asks for a session again.
  openSession = () => Promise.reject(new Error('offline'));
  analytics.track('lost');
  await jest.advanceTimersByTimeAsync(3000);
  openSession = async () => ({ session_id: 'session-4' });
  analytics.track('found');
  await jest.advanceTimersByTimeAsync(3000);
  expect(batches()).toEqual([
    ['lost', 'session-3'],
    ['found', 'session-4'],
  ]);
  expect(told).toHaveBeenCalledWith('plovista-events', 'Error creating sessionId', expect.any(Error));
});

test('what an installation tells of itself goes at once and whole; a filter can hold events back', async () => {
  addFilter('plovista-intercept-analytics-analytics-params', 'test', (given) => ({
    ...given,
    shouldSendEvent: given.event !== 'held',
  }));
  // `projectId` moves from the params into the address, while the token stays readable in the
  // body.
  analytics.trackSystemEvents('update-fcm', { uuid: 'u', fcm_token: 'token-1', projectId: '9001' });
  analytics.track('held');
  expect(post).toHaveBeenCalledWith(
    expect.stringMatching(/\/v1\/9001\/app-events\/update-fcm$/),
    { platform: 'ios', uuid: 'u', fcm_token: 'token-1' },
    { headers: { Authorization: expect.stringMatching(/^Bearer .{36}$/) } },
  );
  // The install request is already checked, so after this any request would mean that "update-fcm"
  // was queued as well or that "held" got through.
  post.mockClear();
  await jest.advanceTimersByTimeAsync(3000);
  expect(post).not.toHaveBeenCalled();
});
