import { type LaidOut, layOut, type Place } from './layout';
import { insets, isIos, screen } from './screen';
import { guard, later } from './time';

/** A view's place, with where that is on the screen. */
export interface Frame extends Place {
  x: number;
  y: number;
}

export interface View extends LaidOut {
  tag: number;
  children: View[];
  /** By which React knows it. */
  handle?: unknown;
  /** By this name the library for animations knows what is native, and sends it on whole. */
  REANIMATED_MAGIC_KEY?: true;
}

type SendEvent = (handle: unknown, name: string, event: object) => void;

const nowhere: Place = { left: 0, top: 0, width: 0, height: 0 };
const sides = ['left', 'top', 'width', 'height'] as const;

const roots = new Map<number, View>();
const parents = new Map<number, number>();
/** The views on the screen, by their tags. */
const shown = new Map<number, View>();
/** Where they have last been. A view hears when that changes, but not when all around it has moved. */
const places = new Map<number, Place>();
let sendEvent: SendEvent = () => {};

export const setSendEvent = (send: SendEvent): void => {
  sendEvent = send;
};

export const emit = (view: View, name: string, event: object): void =>
  void guard(sendEvent, view.handle, name, { target: view.tag, ...event });

/** How screens are told that they are the one in front; those of a stack lie in their order. */
const onTop = 2;
const isScreen = ({ viewName }: View) => viewName === 'RNSScreen';

/** An iPhone shows no dialog or sheet of a screen that another one covers. */
const isHidden = ({ viewName }: View, isCovered: boolean): boolean =>
  isIos && isCovered && viewName === 'RCTModalHostView';

function withInner(view: View, isCovered = false): View[] {
  if (isHidden(view, isCovered)) return [];
  const { children } = view;
  const front = children.findLast(isScreen);
  const isBehind = (child: View) => isScreen(child) && child !== front && child.props.activityState !== onTop;
  return [view, ...children.flatMap((child) => withInner(child, isCovered || isBehind(child)))];
}
export const shownViews = (): View[] => [...roots.values()].flatMap((root) => withInner(root));

/** How far somebody has scrolled, by the scrolling view's tag. */
const scrolls = new Map<number, number>();
export const scrolled = ({ tag }: View): number => scrolls.get(tag) ?? 0;

export function scroll(view: View, wanted: number): void {
  const { width, height } = frameOf(view);
  const [content] = view.children;
  const contentSize = content ? frameOf(content) : { width, height };
  const y = Math.max(0, Math.min(wanted, contentSize.height - height));
  scrolls.set(view.tag, y);
  emit(view, 'topScroll', {
    contentOffset: { x: 0, y },
    contentSize,
    layoutMeasurement: { width, height },
    // An iPhone does not say so.
    ...(!isIos && { responderIgnoreScroll: true }),
  });
}

export const shownView = (tag: number): View | undefined => shown.get(tag);
export const parentOf = ({ tag }: View): View | undefined => shown.get(parents.get(tag) ?? 0);

export function frameOf({ tag }: View): Frame {
  const view = shown.get(tag);
  const place = view?.place ?? nowhere;
  const around = view && parentOf(view);
  const { x, y } = around ? frameOf(around) : { x: 0, y: 0 };
  const up = around ? scrolled(around) : 0;
  return { ...place, x: x + place.left, y: y + place.top - up };
}

/** Lists are told that they are as high as this, and draw all that they have: nobody needs to scroll. */
const listHeight = 20_000;

function tellLayout(view: View): void {
  const { left, top, width, height } = frameOf(view);
  const isList = view.viewName.endsWith('ScrollView');
  emit(view, 'topLayout', { layout: { x: left, y: top, width, height: isList ? listHeight : height } });
}

/** What some views tell as soon as they are there. */
export const greetings: Record<string, (view: View) => void> = {
  RNCSafeAreaProvider: (view) => emit(view, 'topInsetsChange', { insets, frame: { x: 0, y: 0, ...screen } }),
};

function publish(view: View): void {
  const { tag, viewName, props, children, place = nowhere } = view;
  const before = places.get(tag);
  const isMoved = sides.some((side) => before?.[side] !== place[side]);
  if (!isMoved && shown.get(tag) === view) return;
  const greet = !shown.has(tag) && greetings[viewName];
  shown.set(tag, view);
  places.set(tag, place);
  if (isMoved && props.onLayout) later(tellLayout, 0, view);
  if (greet) later(greet, 0, view);
  for (const child of children) {
    parents.set(child.tag, tag);
    publish(child);
  }
}

/** Puts what React has drawn on the screen. */
export function show(tag: number, children: View[]): void {
  const root: View = { tag, viewName: 'Root', props: { height: screen.height }, children };
  roots.set(tag, root);
  layOut(root, screen);
  publish(root);
}
