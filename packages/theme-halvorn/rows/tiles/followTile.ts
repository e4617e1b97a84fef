import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { reportPromotion } from '../../analytics/reportPromotion';

interface PressedTile {
  /** Where it leads, if anywhere. */
  action: ActionRecord | undefined;
  title: string | undefined;
  /** What it stands under. */
  heading: string | undefined;
}

/** Runs what a tile of a row leads to, and reports the press with the tile's place in the row. */
export function followTile(
  { clientId, blocksViewItemIndex, onAction }: Omit<BlockViewProps, 'attributes'>,
  { action, title, heading }: PressedTile,
): void {
  if (action) void onAction?.(action);
  reportPromotion({
    promotion_id: clientId,
    promotion_name: title,
    creative_name: heading,
    creative_slot: `${title} | ${blocksViewItemIndex}`,
  });
}
