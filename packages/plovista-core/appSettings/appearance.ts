import { translations } from './translations';

/** The hexadecimal number that begins a channel's two characters of "#RRGGBB"; nothing when none does. */
function readChannel(color: string, start: number): number | undefined {
  const [digits] = /^[\da-f]+/i.exec(color.slice(start, start + 2)) ?? [];
  return digits === undefined ? undefined : Number.parseInt(digits, 16);
}

const readChannels = (color: string) => [1, 3, 5].map((start) => readChannel(color, start));

/** A tenth darker than the given "#RRGGBB" colour. A channel that can't be read counts as full. */
export function statusBarColor(color: string): string {
  const darker = readChannels(color).map((channel) =>
    channel === undefined ? 255 : Math.floor((90 * channel) / 100),
  );
  return `#${darker.map((channel) => channel.toString(16).padStart(2, '0')).join('')}`;
}

/** Judges by how bright the eye finds the colour: green counts most, blue least. */
export function darkOrLight(color: string): 'dark' | 'light' {
  const [red = 255, green = 255, blue = 255] = readChannels(color);
  return 0.299 * red + 0.587 * green + 0.114 * blue > 127.5 ? 'light' : 'dark';
}

export const defaultLanguage = Object.keys(translations)[0] ?? '';
