import { logError } from '@plovista/core/log/developerLog';
import { isRecent } from '@plovista/platform/isRecent';
import { storage } from '@plovista/platform/storage';
import { randomUuid } from '@plovista/platform/uuid';
import { AppState, type NativeEventSubscription } from 'react-native';

const idKey = 'SESSION_ID';
const activityKey = 'LAST_ACTIVITY';
const longestPause = 30 * 60 * 1000;

let sessionId: string | undefined;
let subscription: NativeEventSubscription | undefined;

/** Storage failures cost the app nothing but a session id that outlives a restart. */
async function guarded(message: string, step: () => Promise<unknown> | unknown): Promise<void> {
  try {
    await step();
  } catch (error) {
    logError(message, error);
  }
}

export const updateLastActivity = () =>
  guarded('Error updating last activity:', () => storage.set(activityKey, String(Date.now())));

const startSession = () =>
  guarded('Error generating new session ID:', async () => {
    sessionId = randomUuid();
    await storage.set(idKey, sessionId);
    await updateLastActivity();
  });

/** A return after half an hour or more is a new session. */
const continueSession = () =>
  guarded('Error checking and updating session:', async () => {
    const last = Number.parseInt((await storage.get(activityKey)) ?? '', 10);
    if (!isRecent(last, longestPause)) await startSession();
    else await updateLastActivity();
  });

/** Every start of the process begins a session; each return to the foreground continues or replaces it. */
export const initSession = () =>
  guarded('Error initializing SessionManager:', async () => {
    await startSession();
    subscription?.remove();
    subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') void guarded('Error handling app state change:', continueSession);
    });
  });

/** The current analytics session's id. */
export const getSessionId = async (): Promise<string | null> => sessionId ?? storage.get(idKey);

export const dispose = () =>
  guarded('Error disposing SessionManager:', () => {
    subscription?.remove();
    subscription = undefined;
  });
