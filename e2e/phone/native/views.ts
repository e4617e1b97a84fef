import { insets, screen } from './screen';
import { guard, later } from './time';

/** A view's place on the screen, and `left` and `top` within the view around it. */
export interface Frame {
  x: number;
  y: number;
  left: number;
  top: number;
  width: number;
  height: number;
}

export interface View {
  tag: number;
  viewName: string;
  props: Record<string, unknown>;
  children: View[];
  /** By which React knows it. */
  handle?: unknown;
  frame?: Frame;
  /** By this name the library for animations knows what is native, and sends it on whole. */
  REANIMATED_MAGIC_KEY?: true;
}

type SendEvent = (handle: unknown, name: string, event: object) => void;

const nowhere: Frame = { x: 0, y: 0, left: 0, top: 0, width: 0, height: 0 };
/** A view hears when one of these changes, but not when all around it has moved. */
const sides = ['left', 'top', 'width', 'height'] as const;

const roots = new Map<number, View>();
const parents = new Map<number, number>();
/** The views on the screen, by their tags. */
const shown = new Map<number, View>();
let sendEvent: SendEvent = () => {};

export const setSendEvent = (send: SendEvent): void => {
  sendEvent = send;
};

export const emit = (view: View, name: string, event: object): void =>
  void guard(sendEvent, view.handle, name, { target: view.tag, ...event });

export const shownViews = (): View[] => [...roots.values()].flatMap(withInner);
const withInner = (view: View): View[] => [view, ...view.children.flatMap(withInner)];

export const shownView = (tag: number): View | undefined => shown.get(tag);
export const parentOf = ({ tag }: View): View | undefined => shown.get(parents.get(tag) ?? 0);

export const frameOf = ({ tag }: View): Frame => shown.get(tag)?.frame ?? nowhere;

function tellLayout(view: View): void {
  const { left, top, width, height } = frameOf(view);
  emit(view, 'topLayout', { layout: { x: left, y: top, width, height } });
}

/** What some views tell as soon as they are there. */
const greetings: Record<string, (view: View) => void> = {
  RNCSafeAreaProvider: (view) => emit(view, 'topInsetsChange', { insets, frame: { x: 0, y: 0, ...screen } }),
};

type Corner = Omit<Frame, 'width' | 'height'>;

/** This is no real layout: every view gets a place and a size that those who measure can work with. */
function place(view: View, corner: Corner, room: { width: number; height?: number }): Frame {
  const { props, children, tag, viewName } = view;
  const { width: ownWidth, height: ownHeight } = props;
  const fills = props.flex || props.flexGrow || props.height;
  const width = typeof ownWidth === 'number' ? ownWidth : room.width;
  const height = typeof ownHeight === 'number' ? ownHeight : fills ? room.height : undefined;
  const isRow = String(props.flexDirection).startsWith('row');
  const before = shown.get(tag)?.frame;
  const isNew = !shown.has(tag);
  shown.set(tag, view);

  let along = 0;
  let across = 0;
  for (const child of children) {
    parents.set(child.tag, tag);
    const isFree = child.props.position === 'absolute';
    const left = !isFree && isRow ? along : 0;
    const top = isFree || isRow ? 0 : along;
    const next = { left, top, x: corner.x + left, y: corner.y + top };
    const share = isRow && !isFree ? width / children.length : width;
    const frame = place(child, next, { width: share, height });
    if (isFree) continue;
    along += isRow ? frame.width : frame.height;
    across = Math.max(across, frame.height);
  }
  const contentHeight = isRow ? across : along;
  const frame = { ...corner, width, height: height ?? (viewName === 'RCTRawText' ? 20 : contentHeight) };
  view.frame = frame;

  const isMoved = sides.some((side) => before?.[side] !== frame[side]);
  if (isMoved && props.onLayout) later(tellLayout, 0, view);
  const greet = isNew && greetings[viewName];
  if (greet) later(greet, 0, view);
  return frame;
}

/** Puts what React has drawn on the screen. */
export function show(tag: number, children: View[]): void {
  const root: View = { tag, viewName: 'Root', props: { height: screen.height }, children };
  roots.set(tag, root);
  place(root, nowhere, screen);
}
