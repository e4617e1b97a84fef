/*
 * Supplies a wide tile to CollectionScroller, which sets the width of the frames and scrolls them.
 * The picture and the button of a tile are separate press targets with the same effect, and the
 * texts between them don't react.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { CollectionScroller, type CollectionTile, pressTile } from './CollectionScroller';

const { spacing } = HvnStyleTokens;

export const HorizontalCollectionScroller = (props: BlockViewProps<{ title?: string }>) => (
  <CollectionScroller {...props} tile={tile} />
);

/**
 * The picture, the button and their touchables appear only when their attributes are filled. The
 * title also serves as the label of the picture.
 */
function WideTile(props: BlockViewProps<CollectionTile>) {
  const translate = useTranslate();
  const { featureImage, title, description, buttonText } = props.attributes;
  // No action is passed, so pressTile falls back to the plovistaAction of the tile.
  const press = () => pressTile(props);
  return (
    <View style={styles.tile}>
      {featureImage ? (
        <GuardedTouchable onPress={press} aria-label={title && translate(title)}>
          <UrlImage uri={featureImage} resizeMode="cover" style={styles.picture} />
        </GuardedTouchable>
      ) : null}
      <HvnText face="semiBold" size="md">
        {title}
      </HvnText>
      <HvnText size="small" color="lightText">
        {description}
      </HvnText>
      {buttonText ? (
        <GuardedTouchable onPress={press} hitSlop={hitArea(20)} style={styles.link}>
          <HvnText face="medium" color="primary">
            {buttonText}
          </HvnText>
        </GuardedTouchable>
      ) : null}
    </View>
  );
}

const tile = { View: WideTile };

/**
 * The link shrinks to its text instead of stretching across the tile.
 */
const styles = StyleSheet.create({
  tile: { gap: spacing.mini },
  picture: { width: '100%', height: 190, borderRadius: 8 },
  link: { alignSelf: 'flex-start' },
});
