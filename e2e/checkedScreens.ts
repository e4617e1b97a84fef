import { appendFileSync, existsSync, readFileSync } from 'node:fs';
import type { Page } from 'playwright-core';

/** The files of a run are processes of their own, and note here what they have checked. One alone checks everything. */
const { CHECKED_SCREENS: notes } = process.env;

/** What is on a screen, without words and repeats: each kind of element by role and attributes, with what it lies in. */
export const partsOf = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const silent = ['class', 'style', 'id', 'dir'];
    const parts = Array.from(document.body.querySelectorAll(':not(svg *)'))
      .filter((element) => element.checkVisibility())
      .map((element) =>
        [element.parentElement ?? element, element]
          .map((one) => {
            const told = one.getAttributeNames().filter((name) => one.getAttribute(name));
            const heard = told.filter((name) => !silent.includes(name) && !name.startsWith('data-'));
            return [one.tagName, one.getAttribute('role'), ...heard].join(' ');
          })
          .join(' > '),
      );
    return [...new Set(parts)];
  });

/** Whether one screen that was checked had all of these. */
export function isChecked(parts: string[]): boolean {
  if (!notes || !existsSync(notes)) return false;
  const screens = readFileSync(notes, 'utf8').split('\n\n');
  return screens.some((screen) => {
    const known = new Set(screen.split('\n'));
    return parts.every((part) => known.has(part));
  });
}

export function noteChecked(parts: string[]): void {
  if (notes) appendFileSync(notes, `${parts.join('\n')}\n\n`);
}
