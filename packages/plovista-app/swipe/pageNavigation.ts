import type { EventArg, NavigationProp, ParamListBase } from '@react-navigation/native';

type ScreenNavigation = NavigationProp<ParamListBase>;
type FocusEvent = 'focus' | 'blur';
type FocusListener = (event: EventArg<FocusEvent>) => void;

/**
 * The navigation object of one page among several that share a screen. The page has focus while it is shown and the
 * screen has focus, and the screen's header is that of the shown page.
 */
export function createPageNavigation(screen: ScreenNavigation) {
  let isShown = true;
  let options = {};
  const listeners: Record<FocusEvent, Set<FocusListener>> = { focus: new Set(), blur: new Set() };

  const follow = (type: FocusEvent, listener: FocusListener) => {
    listeners[type].add(listener);
    const end = screen.addListener(type, (event) => {
      if (isShown) listener(event);
    });
    return () => {
      listeners[type].delete(listener);
      end();
    };
  };

  const navigation: ScreenNavigation = {
    ...screen,
    isFocused: () => isShown && screen.isFocused(),
    setOptions(change) {
      options = { ...options, ...change };
      if (isShown) screen.setOptions(change);
    },
    addListener: (type, listener) =>
      type === 'focus' || type === 'blur'
        ? follow(type, listener as FocusListener)
        : screen.addListener(type, listener),
  };

  return {
    navigation,
    setShown(shown: boolean): void {
      if (shown === isShown) return;
      isShown = shown;
      if (shown) screen.setOptions(options);
      if (!screen.isFocused()) return;
      const type = shown ? 'focus' : 'blur';
      for (const listener of [...listeners[type]]) listener({ type, data: undefined });
    },
  };
}
