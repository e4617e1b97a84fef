import { showsHome } from '@plovista/app/navigation/homeCondition';
import { navigationRef, push } from '@plovista/app/navigation/navigationRef';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { isRecent } from '@plovista/platform/isRecent';
import { isRecord } from '@plovista/platform/isRecord';
import type { PushNotification } from '@plovista/platform/push';

/** A link or a notification that leads into the app. */
export type WayIn =
  | {
      url: string;
      /** Nobody need have followed it just now. */
      mayBeOld: boolean;
    }
  | { notification: PushNotification };

interface Dated {
  way: WayIn;
  time: number;
}

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /** What the shopper has followed before the login that it leads behind. The app may end meanwhile, or restart itself. */
    waitingWayIn?: Dated | null;
  }
}

type Open = (way: WayIn) => void;

/** Milliseconds in which a shopper is through with the login, also one who first looks for a password or registers. */
const longestLogin = 60 * 60 * 1000;

let opened: Dated | undefined;

/** The page on which a login has ended, for its customer. */
let closedPage: { customerId: string; reopen: () => void } | undefined;

export const isInside = () => showsHome(appStorageApi().getState());

function wait(way: WayIn | undefined): void {
  closedPage = undefined;
  appStorageApi().setState({ waitingWayIn: way ? { way, time: Date.now() } : null });
}

/**
 * Opens what a link or a notification leads to. While the shopper still has to log in it would lead past the login, so
 * the last one waits for the home page, like the one that starts the app.
 */
export function openInside(way: WayIn, open: Open): void {
  if (!isInside()) {
    wait(way);
    return;
  }
  // It opens again after a login that had run out.
  opened = { way: 'url' in way ? { ...way, mayBeOld: true } : way, time: Date.now() };
  open(way);
}

function getWaiting(): WayIn | undefined {
  const { way, time = 0 } = appStorageApi().getState().waitingWayIn ?? {};
  return isRecent(time, longestLogin) ? way : undefined;
}

/** The link that waits for the login. */
export function getWaitingLink(): string | undefined {
  const way = getWaiting();
  return way && 'url' in way ? way.url : undefined;
}

/** For the home page, each time it appears. */
export function openWaiting(open: Open): void {
  const way = getWaiting();
  if (!way && appStorageApi().getState().waitingWayIn) appStorageApi().setState({ waitingWayIn: null });
  const page = closedPage;
  if (!(way || page) || !isInside()) return;
  wait(undefined);
  if (page && getUser()?.id === page.customerId) page.reopen();
  else if (way) openInside(way, open);
}

const justNow = 10_000;

/** Opens the page that is in front now, with the login of then. */
function reopenerOfPage(): (() => void) | undefined {
  const { routes = [] } = navigationRef.current?.getRootState() ?? {};
  const { name = '', params } = routes.at(-1) ?? {};
  const action = isRecord(params) ? params.action : undefined;
  // A checkout, say, was opened for the login that is over.
  if (!isRecord(action) || action.pageData) return undefined;
  const own = isRecord(action.params) ? action.params : {};
  const isOfCustomer = isRecord(own.pageData) && own.pageData.accessToken;
  return () => {
    const pageData = isOfCustomer ? { ...(own.pageData as object), ...getUser() } : own.pageData;
    push(name, { ...params, action: { ...action, params: { ...own, pageData } } });
  };
}

/**
 * Where one has to be logged in, the end of a login closes all pages. The one in front then waits until its customer logs in
 * again; what a link or a notification has just opened waits for anybody.
 */
export function openAgainAfterLogin(customerId?: string): void {
  if (isInside()) return;
  const way = opened && isRecent(opened.time, justNow) ? opened.way : undefined;
  const reopen = reopenerOfPage();
  if (!way && !reopen) return;
  wait(way);
  if (reopen && customerId !== undefined) closedPage = { customerId, reopen };
}
