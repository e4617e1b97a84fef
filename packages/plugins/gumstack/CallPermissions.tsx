import type { BlockViewProps } from '@plovista/app/types';
import { useEffect } from 'react';

/** Draws nothing. Each time that it is drawn it sees to the permissions of a call, which may have changed. */
export function CallPermissions({ onAction }: BlockViewProps): null {
  useEffect(() => void onAction?.({ action: 'ASK_GUMSTACK_PERMISSIONS' }));
  return null;
}
