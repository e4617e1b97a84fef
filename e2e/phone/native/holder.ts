import { tellApp } from './callables';
import { focus, freeHeight } from './keyboard';
import { launch } from './launch';
import { outside } from './outside';
import { isIos } from './screen';
import { later } from './time';
import { emit, frameOf, parentOf, scroll, scrolled, shownViews, type View } from './views';
import { endWebPages, webPageIn } from './webPages';

/** By it a build loads its modules, which have numbers. */
declare const __r: (module: number) => unknown;

declare const RN$AppRegistry: { runApplication(name: string, options: object): void };
declare const RN$stopSurface: (rootTag: number) => void;

/** A web page says nothing but its address. */
function textOf(view: View): string {
  const { viewName, props, children } = view;
  if (viewName === 'RCTRawText') return String(props.text);
  return webPageIn(view) || children.map(textOf).join('');
}

const views = () => shownViews().filter(({ viewName }) => viewName !== 'RCTRawText');

function find(fits: (view: View) => boolean, words: string): View {
  const found = views().findLast(fits);
  if (!found) throw new Error(`"${words}" is not on the screen`);
  return found;
}

const says = (words: string) => (view: View) =>
  view.props.accessibilityLabel === words || textOf(view) === words;

let rootTag = 1;

/** What a finger rests on. */
let finger: View | undefined;

function touch(name: string, isDown: boolean): void {
  if (!finger) return;
  const { x, y } = frameOf(finger);
  const point = { identifier: 1, target: finger.tag, pageX: x, pageY: y, timestamp: outside.now() };
  const touches = isDown ? [point] : [];
  emit(finger, name, { ...point, changedTouches: [point], touches, targetTouches: touches });
  if (!isDown) finger = undefined;
}

const aroundOf = (view: View): View[] => {
  const around = parentOf(view);
  return around ? [around, ...aroundOf(around)] : [];
};

const isList = ({ viewName }: View) => viewName.endsWith('ScrollView');
const isSideways = (view: View) => isList(view) && view.props.flexDirection === 'row';

/** For whoever holds the phone. */
export const holder = {
  start: (): void => RN$AppRegistry.runApplication('main', { rootTag, initialProps: {}, fabric: true }),

  /** Android ends what its back button has left, but not the app's JavaScript. A link then starts the app anew. */
  startAnew(link: string): void {
    RN$stopSurface(rootTag);
    rootTag += 10;
    launch.link = link;
    holder.start();
  },

  /** What a module of the app exports. */
  load: (module: number): unknown => __r(module),

  texts: (): string[] =>
    views()
      .filter(({ viewName }) => viewName === 'RCTText')
      .map(textOf),

  /** Which view says this, and where; nothing when none does. */
  whereIs(words: string): string | undefined {
    const view = views().findLast(says(words));
    return view && [view.tag, frameOf(view).x, frameOf(view).y].join();
  },

  /** Whether nothing of it lies beyond the screen's edges or beneath the keyboard. */
  isInSight(words: string): boolean {
    const { y, height } = frameOf(find(says(words), words));
    return y >= 0 && y + height <= freeHeight();
  },

  /** To the end of the page or sheet in front. */
  scrollDown(): void {
    const list = views().findLast(
      ({ viewName, children: [content] }) =>
        viewName === 'RCTScrollView' && content && frameOf(content).height > 0,
    );
    if (list) scroll(list, Number.POSITIVE_INFINITY);
  },

  endWebPages,

  /** Opens a link from outside of the app. */
  follow: (url: string): void => tellApp('url', { url }),

  unlock(): void {
    outside.memory.isLocked = false;
    tellApp('appStateDidChange', { app_state: 'active' });
  },

  /** Puts a finger there. */
  press(words: string): void {
    finger = find(says(words), words);
    touch('topTouchStart', true);
  },

  /** Draws the page along with the finger. Android then takes the touch from the app, and an iPhone leaves it. */
  drag(by: number): void {
    const page = finger && aroundOf(finger).findLast((view) => isList(view) && !isSideways(view));
    if (!page) throw new Error('No page lies beneath a finger');
    touch('topTouchMove', true);
    scroll(page, scrolled(page) + by);
    if (!isIos) touch('topTouchCancel', false);
  },

  /** The lists that lie sideways move by themselves, but for one that is held. */
  turnBanners(): void {
    const held = finger ? aroundOf(finger).map(({ tag }) => tag) : [];
    const banners = views().filter((view) => isSideways(view) && !held.includes(view.tag));
    if (banners.length === 0) throw new Error('No banner can turn');
    for (const banner of banners) scroll(banner, 0);
  },

  lift: (): void => touch('topTouchEnd', false),

  /** The finger stays as long as it must to be more than a brush. */
  tap(words: string): void {
    holder.press(words);
    later(holder.lift, 150);
  },

  type(label: string, text: string): void {
    const isField = ({ viewName, props }: View) =>
      viewName.includes('TextInput') && props.accessibilityLabel === label;
    const field = find(isField, label);
    focus(field);
    emit(field, 'topChange', { text, eventCount: 1 });
  },
};
export type Holder = typeof holder;
