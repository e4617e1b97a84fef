/** A flag that is 1, "1" or true. */
export const isOne = (setting: unknown): boolean => Number(setting) === 1;
