import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import type { ActionRecord } from '@plovista/core/types';
import type { OnAction } from '../types';

declare module '@plovista/core/hooks/points' {
  interface Events {
    bannerClick: (click: { action: ActionRecord; bannerName?: string; item_id?: string }) => void;
  }
}

export type BlockImage = string | { url?: string; id?: unknown };

interface ParentAttributes {
  __plovista_analytics_parent_id?: string;
  __plovista_analytics_parent_name?: string;
}

/** What describes a tile to analytics; a container writes the parent's part onto its children. */
export interface ClickAttributes extends ParentAttributes {
  image?: BlockImage;
  plovistaAction?: ActionRecord;
  __plovista_analytics?: { blockLabel?: string; resourceId?: unknown; resourceName?: string };
}

export const imageUrl = (image: BlockImage | undefined): string | undefined =>
  typeof image === 'string' ? image : image?.url;

/** What a screen reader says of a tile: its caption, or where it leads, or what it shows. */
export const tileAccessibility = (
  { plovistaAction, __plovista_analytics: about }: ClickAttributes,
  caption?: string,
) =>
  ({
    accessibilityRole: plovistaAction ? 'button' : 'image',
    // A keyboard stops only where there is something to do.
    tabIndex: plovistaAction ? 0 : -1,
    accessibilityLabel: caption || (plovistaAction?.title ?? about?.blockLabel),
  }) as const;

interface Click {
  blockType: 'plovista_grid' | 'plovista_banner' | 'plovista_slider';
  blockId?: string;
  about: ClickAttributes['__plovista_analytics'];
  /** Whether the tile shows something that has an id. */
  hasResource: boolean;
  resourceUrl?: string;
  parent: ParentAttributes;
}

export function clickParams({ blockType, blockId, about, hasResource, resourceUrl, parent }: Click) {
  const { __plovista_analytics_parent_id: parentId, __plovista_analytics_parent_name: parentName } = parent;
  return {
    blockType,
    blockId,
    blockLabel: about?.blockLabel,
    ...(hasResource ? { resourceId: about?.resourceId } : {}),
    resourceUrl,
    resourceName: about?.resourceName,
    ...(parentId ? { parentId } : {}),
    ...(parentName ? { parentName } : {}),
  };
}

interface TileClick extends Pick<Click, 'blockType' | 'resourceUrl'> {
  clientId?: string;
  attributes: ClickAttributes;
}

/** Reports a tap on a tile that has an action. */
export function trackBlockClick({ blockType, clientId, attributes, resourceUrl }: TileClick): void {
  const { image, plovistaAction, __plovista_analytics: about } = attributes;
  const hasResource = typeof image === 'object' && Boolean(image?.id);
  const params = clickParams({
    blockType,
    blockId: clientId,
    about,
    hasResource,
    resourceUrl,
    parent: attributes,
  });
  analytics.track('plovista_block_click', params, {
    blockAttributes: attributes,
    blockClientId: clientId,
    blockAction: plovistaAction,
    __plovista_analytics_parent_id: attributes.__plovista_analytics_parent_id,
    __plovista_analytics_parent_name: attributes.__plovista_analytics_parent_name,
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
