import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { CollectionScroller, type CollectionTile, followTile } from './CollectionScroller';

const { spacing } = HvnStyleTokens;

export const HorizontalCollectionScroller = (props: BlockViewProps<{ title?: string }>) => (
  <CollectionScroller {...props} tile={tile} />
);

function WideTile(props: BlockViewProps<CollectionTile>) {
  const translate = useTranslate();
  const { featureImage, title, description, buttonText } = props.attributes;
  const press = () => followTile(props);
  return (
    <View style={styles.tile}>
      {featureImage ? (
        <AppTouchable onPress={press} aria-label={title && translate(title)}>
          <UrlImage uri={featureImage} resizeMode="cover" style={styles.picture} />
        </AppTouchable>
      ) : null}
      <HvnText face="semiBold" size="md">
        {title}
      </HvnText>
      <HvnText size="small" color="lightText">
        {description}
      </HvnText>
      {buttonText ? (
        <AppTouchable onPress={press} hitSlop={hitArea(20)} style={styles.link}>
          <HvnText face="medium" color="primary">
            {buttonText}
          </HvnText>
        </AppTouchable>
      ) : null}
    </View>
  );
}

const tile = { View: WideTile };

const styles = StyleSheet.create({
  tile: { gap: spacing.mini },
  picture: { width: '100%', height: 190, borderRadius: 8 },
  link: { alignSelf: 'flex-start' },
});
