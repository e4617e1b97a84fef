const oneOf =
  (...values: unknown[]) =>
  (value: unknown): boolean =>
    values.includes(value);

/**
 * What counts as yes or no. Each setting and attribute has ever been read by one of these rules, and stored settings
 * and page descriptions rely on it: where only words count, a "1" changes nothing.
 */
export const isOn = oneOf(true, 'true', 1, '1');
export const isTrue = oneOf(true, 'true');
export const isTrueOrOne = oneOf(true, 1, '1');
export const isTrueOrOneText = oneOf(true, '1');
export const isOne = oneOf(1, '1');
export const isFalse = oneOf(false, 'false');
