import type { OnAction } from '@plovista/app/types';
import { openLink } from '@plovista/core/services/openLink';
import type { ActionRecord } from '@plovista/core/types';
import { textOf } from '../settings';

/** Where a button leads, as the editors' tool writes it down. */
export interface ButtonAction {
  plovistaAction?: ActionRecord;
}

/** A button that is told to do nothing opens the chat with the retailer. */
export function followButton(button: ButtonAction | undefined, onAction?: OnAction): void {
  const action = button?.plovistaAction;
  if (action?.action === 'NO_ACTION') openLink(textOf('contact_us_whatsapp_url'));
  else if (action) void onAction?.(action);
}
