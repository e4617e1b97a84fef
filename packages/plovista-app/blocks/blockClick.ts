import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import type { ActionRecord } from '@plovista/core/types';
import type { OnAction } from '../types';

export type BlockImage = string | { url?: string; id?: unknown };

/** What describes a tile to analytics; a container writes the parent's part onto its children. */
export interface ClickAttributes {
  image?: BlockImage;
  plovistaAction?: ActionRecord;
  __plovista_analytics?: { blockLabel?: string; resourceId?: unknown; resourceName?: string };
  __plovista_analytics_parent_id?: string;
  __plovista_analytics_parent_name?: string;
}

export const imageUrl = (image: BlockImage | undefined): string | undefined =>
  typeof image === 'string' ? image : image?.url;

interface Click {
  blockType: 'plovista_grid' | 'plovista_banner';
  clientId?: string;
  attributes: ClickAttributes;
  resourceUrl?: string;
}

/** Reports a tap on a tile that has an action. */
export function trackBlockClick({ blockType, clientId, attributes, resourceUrl }: Click): void {
  const { image, plovistaAction, __plovista_analytics: about } = attributes;
  const { __plovista_analytics_parent_id: parentId, __plovista_analytics_parent_name: parentName } =
    attributes;
  const hasId = typeof image === 'object' && Boolean(image?.id);
  const params = {
    blockType,
    blockId: clientId,
    blockLabel: about?.blockLabel,
    ...(hasId ? { resourceId: about?.resourceId } : {}),
    resourceUrl,
    resourceName: about?.resourceName,
    ...(parentId ? { parentId } : {}),
    ...(parentName ? { parentName } : {}),
  };
  analytics.track('plovista_block_click', params, {
    blockAttributes: attributes,
    blockClientId: clientId,
    blockAction: plovistaAction,
    __plovista_analytics_parent_id: parentId,
    __plovista_analytics_parent_name: parentName,
    resourceName: about?.resourceName,
  });
}

/** The tap of a banner and of its like: told to listeners, reported, then done. */
export function pressBanner({
  clientId,
  attributes,
  onAction,
  onPress,
}: {
  clientId?: string;
  attributes: ClickAttributes;
  onAction?: OnAction;
  onPress?: () => void;
}): void {
  const { plovistaAction, image } = attributes;
  if (!plovistaAction || !onAction) {
    onPress?.();
    return;
  }
  emitEvent('bannerClick', { action: plovistaAction, bannerName: plovistaAction.title, item_id: clientId });
  trackBlockClick({ blockType: 'plovista_banner', clientId, attributes, resourceUrl: imageUrl(image) });
  void onAction(plovistaAction);
}
