import type { OnAction } from '@plovista/app/types';
import { markFromOutside } from '@plovista/core/template/outside';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import { randomId, reportPromotion } from '../../analytics/reportPromotion';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import type { ImageWithText } from './bannerList';

const { color, spacing } = HvnStyleTokens;

interface CollectionImageBlockProps {
  item: { data: ImageWithText };
  /** Its place in the list. */
  index: number;
  onAction?: OnAction;
}

/** A picture between collections, with a text and a link to another one. */
export function CollectionImageBlock({ item, index, onAction }: CollectionImageBlockProps) {
  const { image, content, link_name, url } = item.data;
  const picture = image?.reference?.image?.url;
  const link = link_name?.value;
  const collectionId = url?.value;

  const open = () => {
    void onAction?.(markFromOutside({ action: 'OPEN_COLLECTION', collectionId }));
    reportPromotion({
      promotion_id: randomId(),
      promotion_name: link ?? '',
      creative_name: 'Collection Image Block',
      creative_slot: `${link} | ${index}`,
    });
  };
  return (
    <View style={styles.panel}>
      {picture ? <UrlImage uri={picture} resizeMode="cover" style={styles.picture} /> : null}
      {content?.value ? (
        <HvnText color="white" style={styles.text}>
          {content.value}
        </HvnText>
      ) : null}
      {link && collectionId ? (
        <GuardedTouchable onPress={open} role="link" style={styles.link}>
          <HvnText face="medium" color="#8FC4FF">
            {link}
          </HvnText>
        </GuardedTouchable>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { marginVertical: spacing.md, paddingBottom: spacing.small, backgroundColor: color.pagination2 },
  picture: { width: '100%', height: 255 },
  text: { lineHeight: 21, paddingHorizontal: spacing.md, paddingTop: spacing.md },
  link: { minHeight: 44, justifyContent: 'center', paddingHorizontal: spacing.md },
});
