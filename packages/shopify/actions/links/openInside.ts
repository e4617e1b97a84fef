import { showsHome } from '@plovista/app/navigation/homeCondition';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { isRecent } from '@plovista/platform/isRecent';

type Open = () => void;

let waiting: Open | undefined;
let opened: { open: Open; time: number } | undefined;

const isInside = () => showsHome(appStorageApi().getState());

/**
 * Opens what a link or a notification leads to. While the shopper still has to log in it would lead past the login, so
 * the last one waits for the home page, like the one that starts the app.
 */
export function openInside(open: Open): void {
  if (!isInside()) {
    waiting = open;
    return;
  }
  opened = { open, time: Date.now() };
  open();
}

/** For the home page, each time it appears. */
export function openWaiting(): void {
  const open = waiting;
  waiting = undefined;
  if (open) openInside(open);
}

const justNow = 10_000;

/** A login that has run out ends soon after a start. What the shopper came for then waits for the next login. */
export function openAgainAfterLogin(): void {
  if (opened && isRecent(opened.time, justNow) && !isInside()) waiting = opened.open;
}
