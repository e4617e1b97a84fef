import type { ViewProps } from 'react-native';

/** What says how a view looks, what it is, and what a screen reader tells of it. */
const harmless = /^(?:testID|nativeID|style|pointerEvents|hitSlop|collapsable|role|accessib\w+|aria-[a-z]+)$/;

const isHandler = (name: string, value: unknown): boolean =>
  /^on[A-Z]/.test(name) && typeof value === 'function';

/**
 * The properties that a page description may hand to a view. Others, such as `ref`, `children` and in a browser `href`,
 * would give it the page that it is drawn on, or run a script there.
 */
export const safeViewProps = (given: object = {}): ViewProps =>
  Object.fromEntries(
    Object.entries(given).filter(([name, value]) => harmless.test(name) || isHandler(name, value)),
  );
