/** The window width from which each one holds, in the order of their widths. */
export const breakpoints = { xs: 0, sm: 576, md: 768, lg: 992, xl: 1200, superLarge: 2000, tvLike: 4000 };

export type Breakpoint = keyof typeof breakpoints;

/** Chooses among values by breakpoint: that of the widest one the window reaches. `xs` holds for the rest. */
export function valueForWidth<T>(width: number, values: { xs: T } & Partial<Record<Breakpoint, T>>): T {
  const reached = (Object.keys(breakpoints) as Breakpoint[]).filter(
    (name) => name in values && width >= breakpoints[name],
  );
  return values[reached.at(-1) ?? 'xs'] as T;
}
