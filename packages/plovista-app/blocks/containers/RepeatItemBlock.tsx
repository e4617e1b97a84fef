/*
 * Repeats the same inner blocks for each element of `data` in a `FlatList`, handing the element to
 * them as their `blockData`.
 */
import { toList } from '@plovista/core/template/toList';
import { FlatList, View, type ViewStyle } from 'react-native';
import { columnsOf } from '../../page/pageAttributes';
import type { BlockViewProps } from '../../types';

export interface RepeatItemAttributes {
  /**
   * Typed as a list, but may arrive as a record keyed by position, so it is read through `toList`.
   */
  data?: unknown[];
  numColumns?: number;
  horizontal?: boolean;
  itemStyle?: ViewStyle;
  contentContainerStyle?: ViewStyle;
}

/** Draws all its inner blocks once for each element of a list. */
export function RepeatItemBlock({
  attributes,
  innerBlocks = [],
  BlockItemRender,
  BlocksView,
  onAction,
}: BlockViewProps<RepeatItemAttributes>) {
  const { data, horizontal = false, itemStyle, contentContainerStyle } = attributes;
  const columns = columnsOf(attributes);
  // `FlatList` refuses a change of `numColumns` while mounted, so the column count is also its key
  // and a change mounts a new list. Rows are keyed by position, as elements need not have an id.
  // `contentContainerStyle` styles the content of a horizontal list, but the list itself when
  // vertical.
  return (
    <FlatList
      key={columns}
      data={toList(data)}
      horizontal={horizontal}
      numColumns={columns}
      keyExtractor={(_, index) => String(index)}
      showsHorizontalScrollIndicator={false}
      style={horizontal ? undefined : contentContainerStyle}
      contentContainerStyle={horizontal ? contentContainerStyle : undefined}
      renderItem={({ item }) => (
        <View style={itemStyle}>
          {innerBlocks.map((block, index) => (
            <BlockItemRender
              key={block.clientId ?? index}
              block={block}
              blockData={item}
              BlocksView={BlocksView}
              onAction={onAction}
            />
          ))}
        </View>
      )}
    />
  );
}
