import type { Page } from 'playwright-core';

declare global {
  interface Window {
    /** What the app has said in passing and no journey has asked for yet. */
    messages: string[];
  }
}

/** Runs in the page. Messages go by themselves, perhaps before a busy machine has looked, so it notes each as it comes. */
export function noteMessages(): void {
  window.messages = [];
  new MutationObserver((changes) => {
    for (const { target } of changes) {
      const region = (target instanceof Element ? target : target.parentElement)?.closest('[role=status]');
      if (region?.textContent) window.messages.push(region.textContent);
    }
  }).observe(document, { childList: true, characterData: true, subtree: true });
}

/** Waits until the app has said this, also when the message has gone since. */
export async function hear(page: Page, words: string): Promise<void> {
  await page.waitForFunction((wanted) => {
    const isSaid = window.messages.some((message) => message.startsWith(wanted));
    if (isSaid) window.messages = [];
    return isSaid;
  }, words);
}

/** Does what brings up a message with a button, and presses that as soon as it is there: the page itself sees to it. */
export async function pressInMessage(page: Page, name: string, bringUp: () => Promise<void>): Promise<void> {
  const press = page.waitForFunction((wanted) => {
    const buttons = Array.from(
      document.querySelectorAll<HTMLElement>('[role=status] [role=button], [role=status] button'),
    );
    const button = buttons.find((one) => one.textContent === wanted);
    button?.click();
    return Boolean(button);
  }, name);
  await Promise.all([press, bringUp()]);
}
