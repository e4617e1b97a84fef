import type { BlockRecord } from '@plovista/core/types';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useScreenFoot } from './screenFoot';

export interface FixedBlocksProps {
  blocks?: BlockRecord[];
  renderItem: (block: BlockRecord, index: number) => ReactNode;
}

interface FixedFooterProps extends FixedBlocksProps {
  /** An older form of the footer: this block alone is shown. */
  __depreacatedFixedFooter?: BlockRecord;
}

/** A strip of blocks that stays in place above the scrolling content. */
export const FixedBlocks = ({ blocks = [], renderItem }: FixedBlocksProps) => (
  <View style={styles.strip}>{blocks.map(renderItem)}</View>
);

/** The same below it. */
export function FixedFooter({ blocks = [], renderItem, __depreacatedFixedFooter }: FixedFooterProps) {
  const shown = __depreacatedFixedFooter ? [__depreacatedFixedFooter] : blocks;
  return (
    <View {...useScreenFoot()} style={styles.strip}>
      {shown.map(renderItem)}
    </View>
  );
}

const styles = StyleSheet.create({ strip: { zIndex: 1 } });
