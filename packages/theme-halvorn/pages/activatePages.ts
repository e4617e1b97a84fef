import { addFilter } from '@plovista/core/hooks/bus';
import { layOver } from '@plovista/core/registries/registry';
import { pages } from './pageMap';
import { rewritePage } from './rewritePage';

/** Above the pages of the shop and of plug-ins. */
const priority = 25;

/** The theme’s pages, and what it adds to those of the backend. */
export function activatePages(): void {
  layOver('plovista-app-pages', 'local-config', pages, priority);
  addFilter('inapp-page-data-response', 'theme-halvorn', rewritePage);
}
