import { analytics } from '@plovista/core/analytics/analytics';
import type { Listener } from '@plovista/core/hooks/points';
import type { UnknownRecord } from '@plovista/core/types';
import { storage } from '@plovista/platform/storage';
import { AppState, type AppStateStatus } from 'react-native';
import { checkUTMSession, getUTM, initializeUTMTracking, setUTM } from './campaign';
import { holder } from './settings';

let report: Listener<'analytics-system-event'>;
jest.spyOn(analytics, 'onTrackSystemEvents').mockImplementation((listener) => {
  report = listener;
});
let change: (state: AppStateStatus) => void;
jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
  change = listener;
  return { remove: () => {} };
});
initializeUTMTracking();

const openLink = (campaign: UnknownRecord) => report('campaign_details', campaign);

let now = 0;
jest.spyOn(Date, 'now').mockImplementation(() => now);
const wait = (minutes: number) => {
  now += minutes * 60_000;
};

const news = { utm_source: 'news', utm_campaign: 'sale' };

beforeEach(() => {
  holder.setSettings({});
  // Ends the session of the test before.
  wait(600);
});

test('the campaign of the last link that had one holds for the session, which goes on while the app is used', async () => {
  openLink({ adj_campaign: 'x', utm_term: 'y' });
  expect(await getUTM()).toEqual({ utm_term: 'y', utm_campaign: 'x' });
  openLink(news);
  openLink({});
  openLink({ utm_source: 'x'.repeat(3000) });
  report('actionHandler', { action: 'OPEN_CART' });
  wait(20);
  change('active');
  wait(20);
  const id = await checkUTMSession();
  expect(await getUTM()).toEqual(news);
  wait(31);
  expect(await getUTM()).toBeNull();
  expect(await checkUTMSession()).not.toBe(id);
});

test('a shop says how many minutes a session lasts', async () => {
  holder.setSettings({ utm_session_timeout_in_seconds: '5' });
  openLink(news);
  wait(4);
  expect(await getUTM()).toEqual(news);
  wait(5);
  expect(await getUTM()).toBeNull();
});

test('a link that brings the shopper back after a long time keeps its campaign', async () => {
  openLink({ utm_source: 'old' });
  await getUTM();
  wait(60);
  change('active');
  openLink(news);
  change('active');
  expect(await getUTM()).toEqual(news);
});

test('a phone that keeps nothing, or something unreadable, has no campaign', async () => {
  const logged = jest.spyOn(console, 'error').mockImplementation();
  expect(await setUTM(news)).toBe(true);
  await storage.set('gokwikUTM', '{');
  expect(await getUTM()).toBeNull();
  jest.spyOn(storage, 'get').mockRejectedValue(new Error('full'));
  expect(await setUTM(news)).toBe(false);
  expect(await getUTM()).toBeNull();
  expect(await checkUTMSession()).toBeNull();
  expect(logged).toHaveBeenCalled();
});
