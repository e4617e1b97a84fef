import { addFilter } from '@plovista/core/hooks/bus';
import type { ActionHandler } from '@plovista/core/types';
import { catalogueActions } from './catalogue/catalogueActions';
import { linkActions } from './links/linkActions';
import { loginActions } from './login/loginActions';
import { sessionActions } from './session/sessionActions';

/** Every action that the shop brings, by its name. Each family stands in a folder of its own. */
export const commerceActionTable: Record<string, ActionHandler> = {
  ...catalogueActions,
  ...linkActions,
  ...loginActions,
  ...sessionActions,
};

/** Lays the table under all others: whoever registers one of its names, before or after, has the handler that runs. */
export function registerCommerceActions(): void {
  addFilter('plovista-actions', 'local-config', (actions: Record<string, ActionHandler>) => ({
    ...commerceActionTable,
    ...actions,
  }));
}
