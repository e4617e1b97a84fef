import type { BlockViewProps } from '@plovista/app/types';
import { StyleSheet, View } from 'react-native';
import { HvnPromoMenuItem, type HvnPromoMenuItemProps } from '../../chrome/menu/HvnPromoMenuItem';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { RowTitle } from '../RowTitle';

const { spacing } = HvnStyleTokens;

interface CategoryMenuAttributes {
  category_title?: string;
}

/** Categories as the lines of a menu. */
export function CategoryMenu({
  attributes,
  innerBlocks = [],
  blockData,
  BlockItemRender,
  onAction,
}: BlockViewProps<CategoryMenuAttributes>) {
  const { category_title } = attributes;
  return (
    <View style={category_title ? styles.titled : undefined}>
      {category_title ? (
        <RowTitle face="regular" size="semiLg" style={styles.title}>
          {category_title}
        </RowTitle>
      ) : null}
      {innerBlocks.map((block, index) =>
        block.attributes ? (
          <BlockItemRender
            key={block.clientId ?? index}
            block={block}
            Block={line}
            blockData={blockData}
            onAction={onAction}
          />
        ) : null,
      )}
    </View>
  );
}

const CategoryLine = (props: HvnPromoMenuItemProps) => (
  <HvnPromoMenuItem {...props} titleColor="lightText" subTitleColor="black" style={styles.line} />
);

/** What the page calls these blocks plays no part. */
const line = { View: CategoryLine };

const styles = StyleSheet.create({
  titled: { marginHorizontal: spacing.base, marginVertical: spacing.small },
  title: { paddingVertical: spacing.small },
  // The texts stand 32 points apart, and all of that room can be pressed.
  line: { minHeight: 0, paddingVertical: spacing.md, paddingHorizontal: 0 },
});
