/** A word of a bar with what it counts, where there is any of it. */
export const withCount = (label: string, count: unknown, space = ''): string =>
  Number(count) > 0 ? `${label}${space}(${Number(count)})` : label;
