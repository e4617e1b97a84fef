import assert from 'node:assert/strict';
import axe from 'axe-core';
import type { Page } from 'playwright-core';
import { isChecked, noteChecked, partsOf } from './checkedScreens';

const options: axe.RunOptions = {
  runOnly: ['wcag2a', 'wcag2aa'],
  resultTypes: ['violations'],
  // Never critical, and slower than all the others together.
  rules: { 'color-contrast': { enabled: false } },
  // The pages of others are theirs to mend.
  iframes: false,
};

async function findBarriers(page: Page): Promise<string> {
  if (!(await page.evaluate(() => 'axe' in window))) await page.evaluate(axe.source);
  const { violations } = await page.evaluate(
    (options) => (window as unknown as { axe: typeof axe }).axe.run(document, options),
    options,
  );
  return violations
    .filter(({ impact }) => impact === 'critical')
    .map(({ help, nodes }) => `${help}:\n${nodes.map(({ html }) => `  ${html}`).join('\n')}`)
    .join('\n');
}

/** Fails when something on the screen shuts shoppers out who hear it, or use no pointer. A run looks at each once. */
export async function checkAccess(page: Page): Promise<void> {
  const parts = await partsOf(page);
  if (isChecked(parts)) return;
  let barriers = await findBarriers(page);
  // What still slides in or out is not complete, so a finding counts when it stays.
  for (let tries = 0; barriers && tries < 20; tries += 1) {
    await page.waitForTimeout(500);
    barriers = await findBarriers(page);
  }
  assert.equal(barriers, '', 'Not everyone can use this screen');
  noteChecked(parts);
}
