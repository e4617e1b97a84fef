import { blur, focus } from './keyboard';
import { outside } from './outside';
import { frameOf, scroll, setSendEvent, show, shownView, type View } from './views';
import { reload } from './webPages';

type Props = Record<string, unknown>;

/** Phones end an app over other values, which browsers forgive. */
const takenTypes: Record<string, string[]> = {
  number: ['opacity', 'elevation', 'zIndex', 'rotation', 'scaleX', 'scaleY', 'translateX', 'translateY'],
  string: ['testID', 'nativeID', 'accessibilityLabel', 'accessibilityHint', 'accessibilityRole', 'role'],
};

function clean(viewName: string, given: Props | null): Props {
  const props = Object.fromEntries(
    Object.entries(given ?? {}).filter(([, value]) => value !== null && value !== undefined),
  );
  for (const [type, names] of Object.entries(takenTypes)) {
    for (const name of names) {
      if (name in props && typeof props[name] !== type) {
        outside.fail(new Error(`${viewName} can't take ${JSON.stringify(props[name])} as its ${name}`));
      }
    }
  }
  return props;
}

const withProps = (view: View, props: Props) => clean(view.viewName, { ...view.props, ...props });

/** Its place is to be found anew. */
const clone = ({ place: _place, room: _room, ...view }: View): View => view;

/** How React builds what is on the screen: each change gives a new view. */
const building = {
  createNode: (tag: number, viewName: string, _root: number, props: Props | null, handle: unknown): View => ({
    tag,
    viewName,
    props: clean(viewName, props),
    handle,
    children: [],
    REANIMATED_MAGIC_KEY: true,
  }),
  cloneNode: clone,
  cloneNodeWithNewChildren: (view: View): View => ({ ...clone(view), children: [] }),
  cloneNodeWithNewProps: (view: View, props: Props): View => ({
    ...clone(view),
    props: withProps(view, props),
  }),
  cloneNodeWithNewChildrenAndProps: (view: View, props: Props): View => ({
    ...clone(view),
    children: [],
    props: withProps(view, props),
  }),
  appendChild(parent: View, child: View): View {
    if (child.viewName === 'RCTRawText' && !parent.viewName.endsWith('Text')) {
      outside.fail(new Error(`"${child.props.text}" stands outside of a Text`));
    }
    parent.children.push(child);
    return parent;
  },
  createChildSet: (): View[] => [],
  appendChildToSet: (set: View[], child: View): void => void set.push(child),
  completeRoot: show,
  registerEventHandler: setSendEvent,
};

export const measures = {
  measure(view: View, tell: (...frame: number[]) => void): void {
    const { left, top, width, height, x, y } = frameOf(view);
    tell(left, top, width, height, x, y);
  },
  measureInWindow(view: View, tell: (...frame: number[]) => void): void {
    const { x, y, width, height } = frameOf(view);
    tell(x, y, width, height);
  },
  measureLayout(view: View, other: View, _fail: unknown, tell: (...frame: number[]) => void): void {
    const { x, y, width, height } = frameOf(view);
    const around = frameOf(other);
    tell(x - around.x, y - around.y, width, height);
  },
  getBoundingClientRect(view: View): number[] {
    const { x, y, width, height } = frameOf(view);
    return [x, y, width, height];
  },
  compareDocumentPosition: () => 0,
  setNativeProps: () => {},
};

const { onDrawn } = outside;

/** By it React tells its developer tools what it has drawn. */
const drawingHook = onDrawn && {
  supportsFiber: true,
  inject: () => 1,
  onCommitFiberRoot: (_renderer: number, root: object): void => onDrawn(root),
};

/** What the app asks of a view; that of others changes nothing here. */
const commands: Record<string, (view: View, ...given: unknown[]) => void> = {
  focus,
  blur,
  reload,
  scrollTo: (view, _x, y) => scroll(view, Number(y)),
};

export const viewGlobals = {
  ...(drawingHook && { __REACT_DEVTOOLS_GLOBAL_HOOK__: drawingHook }),
  nativeFabricUIManager: {
    ...building,
    ...measures,
    findNodeAtPoint: (_view: View, _x: number, _y: number, tell: (found: null) => void) => tell(null),
    findShadowNodeByTag_DEPRECATED: (tag: number) => shownView(tag) ?? null,
    configureNextLayoutAnimation: () => {},
    sendAccessibilityEvent: () => {},
    dispatchCommand: (view: View, command: string, given: unknown[]) => commands[command]?.(view, ...given),
    setIsJSResponder: () => {},
    unstable_DefaultEventPriority: 32,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268_435_456,
    // Whatever happens here is somebody's doing, which React draws at once.
    unstable_getCurrentEventPriority: () => 2,
  },
  RN$LegacyInterop_UIManager_getConstants: () => ({}),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
  RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
  __nativeComponentRegistry__hasComponent: () => true,
};
