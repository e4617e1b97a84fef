import type { ActionRecord } from '@plovista/core/types';

/** Where an entry of the settings leads, as the editors' form has written it. */
export interface EntryAction {
  plovistaAction?: ActionRecord;
}

/** What a press on an entry does; nothing if it leads nowhere. */
export function actionOf(entry: { action?: EntryAction }): ActionRecord | undefined {
  const action = entry.action?.plovistaAction;
  const name = action?.action ?? action?.type;
  return name && name !== 'NO_ACTION' ? action : undefined;
}
