import type { Shown } from './wishes';

interface Line {
  quantity: number;
  attributes: readonly { key: string; value?: string | null }[];
}

export const readMark = ({ attributes }: Line, name: string): string =>
  attributes.find(({ key }) => key === name)?.value ?? '';

/** What a bag or an order holds. A garment that lies there twice shows, what has sold out doesn't. */
export function garmentsIn(lines: readonly Line[] = []): Shown {
  const found: Shown = new Map();
  for (const line of lines) {
    if (line.quantity === 0) continue;
    const name = readMark(line, 'name');
    const state = `${line.quantity} ${readMark(line, 'hem')}`;
    const before = found.get(name);
    found.set(name, before ? `${before} and ${state}` : state);
  }
  return found;
}
