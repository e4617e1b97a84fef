import { banner, button, note, panel, paragraph, screen, title } from '../build';
import type { Page } from '../page';

/** The app shows the body of an error as the page, so a page that does not exist says so itself. */
export const notFound =
  (id: string): Page =>
  ({ picture }) => ({
    title: 'Not found',
    error: 'not-found',
    attributes: screen,
    blocks: [
      banner(picture('folded', { width: 1000, height: 800 }), 'Folded shirts'),
      panel(
        { paddingTop: 32, paddingBottom: 8 },
        title('We have folded this page away'),
        paragraph('Perhaps it has moved, or the link has lost a letter on its way to you.'),
        note(id.replace(/[^\w -]/g, '').slice(0, 60)),
      ),
      button('Back to the shop', { action: 'GO_TO_HOME' }),
    ],
  });
