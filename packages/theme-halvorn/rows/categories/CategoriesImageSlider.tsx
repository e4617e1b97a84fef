import type { BlockViewProps } from '@plovista/app/types';
import { memo, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { listOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { CategoryTile, type CategoryTileAttributes } from './CategoryTile';

const { color, spacing } = HvnStyleTokens;

/** A tile as the theme’s settings list it. */
export interface ListedCategory extends Omit<CategoryTileAttributes, 'plovistaAction'> {
  action?: Pick<CategoryTileAttributes, 'plovistaAction'>;
}

interface CategoriesImageSliderProps extends BlockViewProps {
  /** What a list of products shows in place of the inner blocks. */
  categories?: ListedCategory[];
}

/** How far the strip reaches under what is above the home screen's pages. */
function useOverlap(isOpened: boolean): number {
  const { top } = useSafeAreaInsets();
  if (isOpened) return 0;
  return listOf('homeOffers')?.length ? 2 * top : top;
}

/** Categories as round pictures in a row. */
function Slider(props: CategoriesImageSliderProps) {
  const { categories = [], innerBlocks = [], blockData, currentAction, onAction, BlockItemRender } = props;
  const isInProductList = currentAction?.pageId === 'productList';
  const overlap = useOverlap(Boolean(currentAction));
  const { collection } = (blockData ?? {}) as { collection?: { id?: string } | null };
  const tiles: ReactNode[] = isInProductList
    ? categories.map(({ action, ...category }, index) => (
        <CategoryTile
          key={index}
          {...category}
          plovistaAction={action?.plovistaAction}
          isActive={Boolean(collection?.id) && action?.plovistaAction?.collectionId === collection?.id}
          onAction={onAction}
        />
      ))
    : innerBlocks.map((block, index) => (
        <BlockItemRender
          key={block.clientId ?? index}
          block={block}
          Block={tile}
          blockData={blockData}
          onAction={onAction}
        />
      ));
  if (tiles.length === 0) return null;
  return (
    // The room above the tiles keeps them in view.
    <View
      testID="category-tiles"
      style={[styles.strip, { marginTop: -overlap, paddingTop: overlap }, isInProductList && styles.lined]}
    >
      {tiles.length > 5 ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
          {tiles}
        </ScrollView>
      ) : (
        <View style={styles.few}>{tiles}</View>
      )}
    </View>
  );
}

const tile = {
  View: ({ attributes, onAction }: BlockViewProps<CategoryTileAttributes>) => (
    <CategoryTile {...attributes} onAction={onAction} />
  ),
};

/**
 * The strip stands on the first screen, so it is drawn again only for other categories. Other inner blocks show when the
 * page is opened again.
 */
export const CategoriesImageSlider = memo(
  Slider,
  (before, after) => JSON.stringify(before.categories) === JSON.stringify(after.categories),
);

const styles = StyleSheet.create({
  strip: { backgroundColor: color.white },
  lined: { borderBottomWidth: 1, borderColor: '#8F8F8F33' },
  few: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: spacing.base },
  row: { gap: spacing.base, paddingHorizontal: spacing.base, paddingVertical: spacing.base },
});
