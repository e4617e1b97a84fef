import { analytics } from '@plovista/core/analytics/analytics';
import { isEmpty } from '@plovista/core/dataSources/values';
import { logError } from '@plovista/core/log/developerLog';
import type { UnknownRecord } from '@plovista/core/types';
import { inTurn } from '@plovista/platform/inTurn';
import { isRecent } from '@plovista/platform/isRecent';
import { isRecord } from '@plovista/platform/isRecord';
import { storage } from '@plovista/platform/storage';
import { randomUuid } from '@plovista/platform/uuid';
import mapKeys from 'lodash/mapKeys';
import omit from 'lodash/omit';
import pick from 'lodash/pick';
import { AppState } from 'react-native';
import { holder } from './settings';

const keys = {
  campaign: 'gokwikUTM',
  session: 'gokwikUTMSessionId',
  lastActivity: 'gokwikUTMLastActivity',
};

/** Gives what the work gives, or the other value when the phone's storage fails. */
async function orElse<T, Otherwise>(otherwise: Otherwise, work: () => Promise<T>): Promise<T | Otherwise> {
  try {
    return await work();
  } catch (error) {
    logError('The campaign could not be read or kept', error);
    return otherwise;
  }
}

/** A link may come in just as the app comes back, so each of these steps waits for the one before. */
const inSession = <T>(work: () => Promise<T>): Promise<T> => inTurn('gokwik-campaign', work);

const now = () => String(Date.now());

const touchUTMSession = () => orElse(undefined, () => storage.set(keys.lastActivity, now()));

/** Forgets the campaign of the session before. */
async function startUTMSession(): Promise<string | null> {
  await orElse(undefined, () => Promise.all(Object.values(keys).map(storage.remove)));
  return orElse(null, async () => {
    const id = randomUuid();
    await storage.setAll({ [keys.session]: id, [keys.lastActivity]: now() });
    return id;
  });
}

function timeout(): number {
  const minutes = Number.parseInt(String(holder.settings?.utm_session_timeout_in_seconds), 10) || 30;
  return minutes * 60_000;
}

const findSession = () =>
  orElse(null, async () => {
    const [lastActivity, id] = await Promise.all([keys.lastActivity, keys.session].map(storage.get));
    if (!id || !isRecent(Number.parseInt(lastActivity ?? '', 10), timeout())) return startUTMSession();
    await touchUTMSession();
    return id;
  });

/** The id of the shopper's session, which goes on by that; of a new one when they have been away for too long. */
export const checkUTMSession = (): Promise<string | null> => inSession(findSession);

/** The campaign that has brought the shopper to the app in this session. */
export const getUTM = (): Promise<UnknownRecord | null> =>
  inSession(async () => {
    if (!(await findSession())) return null;
    return orElse(null, async () => {
      const campaign: unknown = JSON.parse((await storage.get(keys.campaign)) ?? 'null');
      return isRecord(campaign) ? campaign : null;
    });
  });

/**
 * The checkout page gets the campaign in its address, and no server answers to one of any length: whoever made the link
 * could keep the shopper from paying.
 */
const mostLetters = 2000;

/** Tells whether the campaign was kept. */
export const setUTM = (campaign?: UnknownRecord): Promise<boolean> =>
  inSession(async () => {
    const text = JSON.stringify(campaign ?? null);
    if (!campaign || text.length > mostLetters || !(await findSession())) return false;
    return orElse(false, async () => {
      await storage.set(keys.campaign, text);
      await touchUTMSession();
      return true;
    });
  });

/** How a service that measures advertisements calls the same. */
const otherNames: Record<string, string> = {
  adj_adgroup: 'utm_source',
  adj_creative: 'utm_medium',
  adj_campaign: 'utm_campaign',
};

function withOurNames(campaign: UnknownRecord): UnknownRecord {
  const others = Object.keys(otherNames);
  const renamed = mapKeys(pick(campaign, others), (_, name) => otherNames[name]);
  return { ...omit(campaign, others), ...renamed };
}

/** Notes which campaign a link belongs to, for the checkout. */
export function initializeUTMTracking(): void {
  AppState.addEventListener('change', (state) => {
    if (state === 'active') void checkUTMSession();
  });
  analytics.onTrackSystemEvents((name, campaign) => {
    // Every address is reported, also one that belongs to none.
    if (name === 'campaign_details' && campaign && !isEmpty(campaign)) void setUTM(withOurNames(campaign));
  }, 'gokwik-checkout');
}
