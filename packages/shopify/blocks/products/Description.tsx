import type { BlockViewProps } from '@plovista/app/types';
import { markFromOutside } from '@plovista/core/template/outside';
import type { UnknownRecord } from '@plovista/core/types';
import { innerAttributes } from './innerAttributes';

/** Lets a description fit the screen, where it is a page of its own. */
const preHtml =
  '<meta name="viewport" content="width=device-width, initial-scale=1.0"><style type="text/css"></style>';

interface DescriptionProps extends Pick<BlockViewProps, 'BlockItem' | 'onAction'> {
  html: string;
  hasOwnPage: boolean;
  /** Laid over those of the row that leads to the page. */
  rowAttributes: UnknownRecord;
}

/** What the shop says of a product: on its page, or on one of its own behind a row. */
export function Description({ html, hasOwnPage, rowAttributes, BlockItem, onAction }: DescriptionProps) {
  if (!hasOwnPage) {
    const text = {
      blockTitle: 'Description',
      content: html,
      accessButton: false,
      expanded: true,
      expandable: false,
      ___excludeParsing: ['content'],
    };
    return (
      <BlockItem block={{ name: 'plovista/expandable-text-block', attributes: text }} onAction={onAction} />
    );
  }
  // The catalogue is no page of the app's: scripts in it may ask the app for nothing.
  const params = markFromOutside({ html, attributes: { preHtml } });
  const row = { title: 'Description', plovistaAction: { action: 'OPEN_IN_WEBVIEW', params } };
  return (
    <BlockItem
      block={{
        name: 'plovista/actionbar',
        clientId: 'product-description-webview',
        attributes: innerAttributes({}, { ...row, ...rowAttributes }),
      }}
      onAction={onAction}
    />
  );
}
