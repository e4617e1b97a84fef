/*
 * Builds a page whose blocks run components from a downloaded bundle. One bundle record, made for
 * the server's own origin, is spread into all three examples, which use it as a plain component,
 * as a block with attributes, and with a signature that does not fit.
 */
import { block, openPage, paragraph, screen, space } from '../../build';
import { bundleAt } from '../../bundles';
import type { Page } from '../../page';
import { example } from './example';

export const remote: Page = ({ origin }) => {
  // Spread first in each example, so that what follows can replace its fields. The last example
  // relies on this for `url` and `signature`; its added query also gives it an address different
  // from the others.
  const bundle = bundleAt(origin, 'fitting.js');
  return {
    title: 'Downloaded blocks',
    attributes: screen,
    blocks: [
      example(
        'A component with properties',
        block('remote-bundle-block', {
          ...bundle,
          componentName: 'Fitting',
          props: { title: 'Fittings so far:' },
        }),
      ),
      example('A component that is a block', {
        name: 'remote-blocks/block',
        attributes: {
          ...bundle,
          text: 'This view was not there when the app was built.',
          label: 'See the cloth',
          plovistaAction: openPage('cloth', 'Our cloth'),
        },
      }),
      example(
        'The same with a signature that does not fit',
        block('remote-bundle-block', {
          ...bundle,
          url: `${bundle.url}?unsigned`,
          signature: 'AAAA',
          componentName: 'Fitting',
        }),
      ),
      paragraph('Nothing stands below the last line: the app runs no code that nobody signed.', {
        paddingTop: 16,
      }),
      space(24),
    ],
  };
};
