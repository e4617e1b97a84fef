import type { Page } from '../page';
import { sizeGuide } from './sizeGuide';

/** Pages that the app keeps, and shows before its own pages of the same id. */
export const templates: Record<string, Page> = {
  'size-guide': sizeGuide,
};
