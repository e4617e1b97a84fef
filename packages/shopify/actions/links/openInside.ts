import { showsHome } from '@plovista/app/navigation/homeCondition';
import { navigationRef, push } from '@plovista/app/navigation/navigationRef';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { isRecent } from '@plovista/platform/isRecent';
import { isRecord } from '@plovista/platform/isRecord';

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

/** Opens the page that is in front now, with the login of then. */
function reopenerOfPage(): Open | undefined {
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
  const link = opened && isRecent(opened.time, justNow) ? opened.open : undefined;
  const reopen = reopenerOfPage();
  if (!link && !reopen) return;
  waiting = () => {
    const isSame = customerId !== undefined && getUser()?.id === customerId;
    if (reopen && isSame) reopen();
    else link?.();
  };
}
