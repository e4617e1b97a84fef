import type { BlockViewProps } from '@plovista/app/types';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Columns of the same width, each with the first of its blocks. */
export function ColumContainer({ innerBlocks = [], BlockItem, BlocksView, onAction }: BlockViewProps) {
  return (
    <View style={styles.columns}>
      {innerBlocks.map(({ innerBlocks: [content] = [] }, index) => (
        <View key={index} style={styles.column}>
          {content && <BlockItem block={content} BlocksView={BlocksView} onAction={onAction} />}
        </View>
      ))}
    </View>
  );
}

interface ColumItemProps extends Pick<BlockViewProps<{ flex?: number }>, 'attributes'> {
  children?: ReactNode;
}

/** A column by itself, for whoever fills it by hand. */
export const ColumItem = ({ attributes: { flex = 1 }, children }: ColumItemProps) => (
  <View style={{ flex }}>{children}</View>
);

const styles = StyleSheet.create({ columns: { flex: 1, flexDirection: 'row' }, column: { flex: 1 } });
