/**
 * Holds the two palettes that the themes are built from, and turns a hex colour into an `rgba()`
 * string for translucent shades. The light palette sets the names: its type binds the dark one, so
 * a colour added to one alone does not compile.
 */
export const lightColors = {
  pageBackground: '#FAFAFA',
  background: '#ffffff',
  text: '#000000',
  lightBackground: '#E9ECF3',
  lightText: '#212121',
  primaryButtonBackground: '#000000',
  primaryButtonText: '#ffffff',
  secondaryButtonBackground: '#475569',
  secondaryButtonText: '#ffffff',
  accent: '#27ae60',
  icon: '#333333',
  separator: '#f4f3f3',
  headerBackground: '#f2f2f2',
  statusbar: '#f2f2f2',
  link: '#007BFF',
  error: '#DC2626',
  success: '#30A479',
  warning: '#ffae42',
  placeholder: '#999999',
  muted: '#C0C0C0',
  loading: '#f4f4f4',
};

export type Colors = typeof lightColors;

export const darkColors: Colors = {
  pageBackground: '#222222',
  background: '#333333',
  text: '#ffffff',
  lightBackground: '#555555',
  lightText: '#ffffff',
  primaryButtonBackground: '#3730A3',
  primaryButtonText: '#ffffff',
  secondaryButtonBackground: '#0F172A',
  secondaryButtonText: '#ffffff',
  accent: '#27ae60',
  icon: '#eeeeee',
  separator: '#555555',
  headerBackground: '#222222',
  statusbar: '#222222',
  link: '#4fc3f7',
  error: '#ff6b6b',
  success: '#68b995',
  warning: '#ffc078',
  placeholder: '#aaaaaa',
  muted: '#555555',
  loading: '#333333',
};

/** Reads "#RRGGBB"; the short form "#RGB" stands for doubled digits. */
export function hexToRGBA(hex: string, alpha: number): string {
  const digits = hex.replace('#', '');
  // "fff" becomes "ffffff"; other lengths pass unchanged.
  const full = digits.length === 3 ? digits.replace(/./g, '$&$&') : digits;
  // The lookahead lets a match end only where an even number of digits is left, so "30A479" splits
  // into 30, A4 and 79, giving 48, 164 and 121.
  const [red, green, blue] = (full.match(/..?(?=(..)*$)/g) ?? []).map((pair) => Number.parseInt(pair, 16));
  return `rgba(${red}, ${green}, ${blue}, ${alpha})`;
}
