import type { AlertButton, AlertOptions } from 'react-native';

const look = `
  dialog.system-alert { box-sizing: border-box; width: min(320px, calc(100vw - 48px)); padding: 20px; border: 0;
    border-radius: 14px; color-scheme: light dark; background: light-dark(#ffffff, #2c2c2e);
    color: light-dark(#1b1b1b, #ffffff); font: 15px/1.45 system-ui, sans-serif;
    box-shadow: 0 12px 40px rgb(0 0 0 / 0.3); overflow-wrap: anywhere; }
  dialog.system-alert::backdrop { background: rgb(0 0 0 / 0.45); }
  dialog.system-alert h2 { margin: 0 0 8px; font-size: 17px; }
  dialog.system-alert p { margin: 0 0 12px; white-space: pre-line; }
  dialog.system-alert form { display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 4px; margin: 0 -8px -8px; }
  dialog.system-alert button { min-width: 64px; min-height: 44px; padding: 0 12px; border: 0; border-radius: 8px;
    background: none; color: light-dark(#0057d8, #7ab5ff); font: inherit; font-weight: 600; cursor: pointer; }
  dialog.system-alert button[data-style='cancel'] { font-weight: 400; }
  dialog.system-alert button[data-style='destructive'] { color: light-dark(#c81e1e, #ff8a80); }
`;

function element<K extends keyof HTMLElementTagNameMap>(tag: K, text: string): HTMLElementTagNameMap[K] {
  const created = document.createElement(tag);
  created.textContent = text;
  return created;
}

/** The browser's own dialog element: it lies over everything and keeps the focus inside. */
export function showAlert(
  title: string,
  message?: string,
  buttons: AlertButton[] = [],
  options: AlertOptions = {},
): void {
  const dialog = document.createElement('dialog');
  dialog.className = 'system-alert';
  dialog.role = 'alertdialog';
  dialog.ariaLabel = title || message || null;

  const choices = document.createElement('form');
  choices.method = 'dialog';
  for (const { text = 'OK', style = 'default', onPress } of buttons.length > 0 ? buttons : [{}]) {
    const button = element('button', text);
    button.dataset.style = style;
    button.onclick = () => onPress?.();
    choices.append(button);
  }

  dialog.append(element('style', look));
  if (title) dialog.append(element('h2', title));
  if (message) dialog.append(element('p', message));
  dialog.append(choices);

  // Leaving without a choice: a press beside the dialog, or Escape.
  const canLeave = options.cancelable || buttons.length === 0;
  dialog.setAttribute('closedby', canLeave ? 'any' : 'none');
  dialog.oncancel = () => options.onDismiss?.();
  dialog.onclose = () => dialog.remove();
  document.body.append(dialog);
  dialog.showModal();
}
