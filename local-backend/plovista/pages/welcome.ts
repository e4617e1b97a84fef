/*
 * Describes a page that brings its own variant. The `type` in `pageTypes` has to be a key of
 * `pageVariants`, and the conditions and names in double braces leave here as plain text.
 */
import { button, panel, paragraph, screen, title } from '../build';
import type { Page } from '../page';

/**
 * One object that `greeting` puts into both the page and its variant, so changing it changes both.
 */
const rename = button('Change the name', { action: 'DEMO_RENAME' });

const greeting = (text: string, more: string) => [
  panel({ paddingTop: 60 }, title(text), paragraph(more)),
  rename,
];

/** Shows a variant of itself to shoppers called Asha. */
export const welcome: Page = () => ({
  title: 'Welcome',
  attributes: screen,
  blocks: greeting(
    'Good evening, {{appStorageState.user.firstName}}',
    'This is the page that everybody gets. Asha sees another one when it opens.',
  ),
  pageTypes: [
    {
      condition: '{{appStorageStateApi.user.firstName === "Asha"}}',
      pageSource: 'pageVariants',
      type: 'asha',
    },
  ],
  pageVariants: {
    asha: {
      title: 'Welcome',
      attributes: screen,
      blocks: greeting(
        'Asha! Your coat is ready',
        'Only you see this page. Everybody else gets a plain good evening.',
      ),
    },
  },
});
