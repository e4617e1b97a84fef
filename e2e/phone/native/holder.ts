import { outside } from './outside';
import { later } from './time';
import { emit, frameOf, shownViews, type View } from './views';

const callables = new Map<string, () => unknown>();

/** What the app offers to the native side, by name. */
export const callableGlobals = {
  RN$registerCallableModule: (name: string, find: () => unknown): void => void callables.set(name, find),
};

declare const RN$AppRegistry: { runApplication(name: string, options: object): void };

const textOf = ({ viewName, props, children }: View): string =>
  viewName === 'RCTRawText' ? String(props.text) : children.map(textOf).join('');

const views = () => shownViews().filter(({ viewName }) => viewName !== 'RCTRawText');

function find(fits: (view: View) => boolean, words: string): View {
  const found = views().findLast(fits);
  if (!found) throw new Error(`"${words}" is not on the screen`);
  return found;
}

const says = (words: string) => (view: View) =>
  view.props.accessibilityLabel === words || textOf(view) === words;

/** For whoever holds the phone. */
export const holder = {
  start: (): void => RN$AppRegistry.runApplication('main', { rootTag: 1, initialProps: {}, fabric: true }),

  texts: (): string[] =>
    views()
      .filter(({ viewName }) => viewName === 'RCTText')
      .map(textOf),

  /** Which view says this, and where; nothing when none does. */
  whereIs(words: string): string | undefined {
    const view = views().findLast(says(words));
    return view && [view.tag, frameOf(view).x, frameOf(view).y].join();
  },

  /** Opens a link from outside of the app. */
  follow(url: string): void {
    const emitter = callables.get('RCTDeviceEventEmitter')?.() as { emit(name: string, event: object): void };
    emitter.emit('url', { url });
  },

  /** The finger stays as long as it must to be more than a brush. */
  tap(words: string): void {
    const view = find(says(words), words);
    const { x, y } = frameOf(view);
    const touch = (name: string, isDown: boolean) => {
      const point = { identifier: 1, target: view.tag, pageX: x, pageY: y, timestamp: outside.now() };
      const touches = isDown ? [point] : [];
      emit(view, name, { ...point, changedTouches: [point], touches, targetTouches: touches });
    };
    touch('topTouchStart', true);
    later(touch, 150, 'topTouchEnd', false);
  },

  type(label: string, text: string): void {
    const isField = ({ viewName, props }: View) =>
      viewName.includes('TextInput') && props.accessibilityLabel === label;
    emit(find(isField, label), 'topChange', { text, eventCount: 1 });
  },
};
export type Holder = typeof holder;
