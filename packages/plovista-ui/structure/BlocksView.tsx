import type { PageAttributes } from '@plovista/app/page/pageAttributes';
import type { BlockViewProps } from '@plovista/app/types';

/** A page body within a page: the attributes say how the inner blocks are laid out, as those of a page do. */
export function BlocksView({
  attributes,
  innerBlocks,
  BlocksView: PageBody,
  clientId,
  onAction,
  currentAction,
  handleScroll,
}: BlockViewProps<PageAttributes>) {
  return PageBody ? (
    <PageBody
      inAppPage={{ clientId, attributes, blocks: innerBlocks }}
      onAction={onAction}
      currentAction={currentAction}
      handleScroll={handleScroll}
    />
  ) : null;
}
