import { isIos } from './screen';
import { later } from './time';
import { emit, greetings, shownViews, type View } from './views';

/** What web views show, by their tags. Nothing of it is drawn. */
const pages = new Map<number, string>();
/** Views whose page has lost its process. */
const ended = new Set<number>();
/** Loads that wait for the app's consent. */
const waiting = new Map<number, () => void>();

const isWebView = ({ viewName }: View) => viewName === 'RNCWebView';

/** Tells of a page what the library's native side does, in that order. */
function load(view: View): void {
  const { uri } = (view.props.newSource ?? {}) as { uri?: string };
  const place = { url: uri || 'about:blank', title: '', canGoBack: false, canGoForward: false };
  const tell = (name: string, event: object) => emit(view, `topLoading${name}`, { ...place, ...event });
  const begin = () => {
    tell('Start', { loading: true, navigationType: 'other' });
    pages.set(view.tag, place.url);
    tell('Progress', { progress: 1 });
    tell('Finish', { loading: false });
  };
  tell('Progress', { progress: 0.1 });
  if (!isIos) return void later(begin);
  waiting.set(view.tag, begin);
  const request = { ...place, isTopFrame: true, navigationType: 'other', lockIdentifier: view.tag };
  emit(view, 'topShouldStartLoadWithRequest', request);
}
greetings.RNCWebView = load;

/** Android's views are of no use any more when their page has lost its process. */
export function reload(view: View): void {
  if (!isIos && ended.has(view.tag)) return;
  ended.delete(view.tag);
  load(view);
}

export const webViewModule = {
  isFileUploadSupported: async () => true,
  shouldStartLoadWithLockIdentifier(mayLoad: boolean, lock: number): void {
    if (mayLoad) later(() => waiting.get(lock)?.());
  },
};

/** The address of the page that a web view shows. */
export const webPageIn = ({ tag }: View): string => (!ended.has(tag) && pages.get(tag)) || '';

/** Takes their processes from all web pages, as a phone does that needs room. */
export function endWebPages(): void {
  for (const view of shownViews().filter(isWebView)) {
    ended.add(view.tag);
    emit(view, isIos ? 'topContentProcessDidTerminate' : 'topRenderProcessGone', { didCrash: false });
  }
}
