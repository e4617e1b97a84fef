import type { BlockRecord } from '@plovista/core/types';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

export interface FixedBlocksProps {
  blocks?: BlockRecord[];
  renderItem: (block: BlockRecord, index: number) => ReactNode;
  /** An older form of the footer: this block alone is shown. */
  __depreacatedFixedFooter?: BlockRecord;
}

/** A strip of blocks that stays in place above or below the scrolling content. */
export function FixedBlocks({ blocks = [], renderItem, __depreacatedFixedFooter }: FixedBlocksProps) {
  const shown = __depreacatedFixedFooter ? [__depreacatedFixedFooter] : blocks;
  return <View style={styles.strip}>{shown.map(renderItem)}</View>;
}

const styles = StyleSheet.create({ strip: { zIndex: 1 } });
