import type { BlockViewProps } from '@plovista/app/types';
import type { BlockView } from '@plovista/core/types';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { RowTitle, type RowTitleProps } from '../RowTitle';

interface TileRowProps
  extends Pick<BlockViewProps, 'innerBlocks' | 'blockData' | 'BlockItemRender' | 'onAction'> {
  title?: string;
  /** Draws each inner block. What the page calls these blocks plays no part. */
  tile: { View: BlockView };
  /** For tiles that are as wide as their frame. */
  tileWidth?: number;
  /** The tiles don't scroll sideways. */
  isStill?: boolean;
  style?: StyleProp<ViewStyle>;
  titleLook?: Omit<RowTitleProps, 'children'>;
  tilesStyle?: StyleProp<ViewStyle>;
}

/** Inner blocks as tiles below a title. */
export function TileRow({
  title,
  tile,
  tileWidth,
  isStill = false,
  style,
  titleLook,
  tilesStyle,
  innerBlocks = [],
  blockData,
  BlockItemRender,
  onAction,
}: TileRowProps) {
  const tiles = innerBlocks.map((block, index) => {
    const key = block.clientId ?? index;
    const drawn = (
      <BlockItemRender
        key={key}
        block={block}
        Block={tile}
        blockData={blockData}
        blocksViewItemIndex={index}
        onAction={onAction}
      />
    );
    return tileWidth ? (
      <View key={key} style={{ width: tileWidth }}>
        {drawn}
      </View>
    ) : (
      drawn
    );
  });
  return (
    <View style={style}>
      {title ? <RowTitle {...titleLook}>{title}</RowTitle> : null}
      {isStill ? (
        <View style={tilesStyle}>{tiles}</View>
      ) : (
        <ScrollView
          horizontal
          bounces={false}
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={tilesStyle}
        >
          {tiles}
        </ScrollView>
      )}
    </View>
  );
}
