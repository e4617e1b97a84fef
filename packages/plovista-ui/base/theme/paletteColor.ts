/** The colour that a page names, if the palette has it. */
export const paletteColor = (palette: Record<string, string>, name = ''): string | undefined =>
  Object.hasOwn(palette, name) ? palette[name] : undefined;
