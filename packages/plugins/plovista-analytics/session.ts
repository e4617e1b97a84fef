import { provideCollectorIds } from '@plovista/core/log/developerLog';
import { isRecent } from '@plovista/platform/isRecent';
import { requestSession } from './eventsService';

const longestPause = 30 * 60 * 1000;

let sessionId: string | null = null;
let lastUse = 0;
let isOpening = false;

async function openSession(installId: string): Promise<void> {
  isOpening = true;
  try {
    const opened = await requestSession(installId);
    if (typeof opened !== 'string') return;
    sessionId = opened;
    lastUse = Date.now();
    provideCollectorIds(() => ({ installId, sessionId: opened }));
  } catch (error) {
    console.error('plovista-events', 'Error creating sessionId', error);
  } finally {
    isOpening = false;
  }
}

/**
 * The id under which the events service knows the current session, which ends after half an hour without events. When
 * none can be opened it is that of the last one, or "null", and the next call tries again. There is none while one is
 * being opened.
 */
export async function getSession(installId: string): Promise<string | undefined> {
  if (isOpening) return undefined;
  if (sessionId && isRecent(lastUse, longestPause)) lastUse = Date.now();
  else await openSession(installId);
  return String(sessionId);
}
