/*
 * Turns the inner blocks into menu lines through a TileRow that doesn't scroll sideways, so the
 * lines stand one below the other.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { StyleSheet } from 'react-native';
import { HvnPromoMenuItem, type HvnPromoMenuItemProps } from '../../chrome/menu/HvnPromoMenuItem';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { TileRow } from './TileRow';

const { spacing } = HvnStyleTokens;

interface CategoryMenuAttributes {
  category_title?: string;
}

/** Categories as the lines of a menu. */
export function CategoryMenu(props: BlockViewProps<CategoryMenuAttributes>) {
  // Blocks without attributes are dropped before TileRow numbers them, so the index counts the
  // remaining lines only.
  const { attributes, innerBlocks = [] } = props;
  // Without it both the title and the margins around the row are left out.
  const { category_title } = attributes;
  return (
    <TileRow
      {...props}
      innerBlocks={innerBlocks.filter((block) => block.attributes)}
      title={category_title}
      tile={line}
      isStill
      style={category_title ? styles.titled : undefined}
      titleLook={{ face: 'regular', size: 'semiLg', style: styles.title }}
    />
  );
}

const CategoryLine = (props: HvnPromoMenuItemProps) => (
  <HvnPromoMenuItem {...props} titleColor="lightText" subTitleColor="black" style={styles.line} />
);

/**
 * Kept outside the component so that the View stays the same between renders and React doesn't
 * mount the lines anew.
 */
const line = { View: CategoryLine };

const styles = StyleSheet.create({
  titled: { marginHorizontal: spacing.base, marginVertical: spacing.small },
  title: { paddingVertical: spacing.small },
  // The texts stand 32 points apart, and all of that room can be pressed.
  line: { minHeight: 0, paddingVertical: spacing.md, paddingHorizontal: 0 },
});
