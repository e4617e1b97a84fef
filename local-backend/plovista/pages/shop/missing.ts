import { button, panel, paragraph, title } from '../../build';

const failed = 'Boolean(pageState.blockDataError)';

/** What stands where a page has no data: the shop has none, or it could not be reached. */
export const missing = (heading: string, text: string) => [
  panel({ paddingTop: 48, __display: `{{ !${failed} }}` }, title(heading), paragraph(text)),
  panel(
    { paddingTop: 48, __display: `{{ ${failed} }}` },
    title('The shop does not answer'),
    paragraph('Go back, and try again in a moment.'),
  ),
  button('Back to the shop', { action: 'GO_TO_HOME' }),
];
