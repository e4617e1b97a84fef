import type { Page } from '../page';
import { arabic } from './arabic';
import { catalogue } from './catalogue';
import { cloth } from './cloth';
import { gallery } from './gallery';
import { giftCards } from './giftCards';
import { home } from './home';
import { jacket } from './jacket';
import { lastDays } from './lastDays';
import { linenBook } from './linenBook';
import { pluginBlocks } from './pluginBlocks';
import { promises } from './promises';
import { retailer } from './retailer';
import { fitting, screens } from './screens';
import { showcase } from './showcase';
import { states } from './states';
import { stores } from './stores';
import { tabHome } from './tabHome';
import { visit } from './visit';
import { welcome } from './welcome';

/** The demo shop's pages, by their id. The app's own pages of the same id come before them. */
export const pages: Record<string, Page> = {
  home,
  jacket,
  catalogue,
  cloth,
  'linen-book': linenBook,
  'last-days': lastDays,
  visit,
  promises,
  stores,
  'gift-cards': giftCards,
  arabic,
  screens,
  fitting,
  welcome,
  states,
  'plugin-blocks': pluginBlocks,
  ...showcase,
  ...gallery,
  ...retailer,

  tabHome,
  // The theme's name for them where changes are tried out.
  tabhome: tabHome,
};
