import type { BlockViewProps } from '@plovista/app/types';
import { Star } from '@plovista/shopify/blocks/reviews/Stars';
import { useReviewListItem } from '@plovista/shopify/hooks/reviews/useReviewListItem';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

/** What one shopper thinks of a garment. */
export function ReviewItem({ blockData }: BlockViewProps) {
  const { title, body, reviewer, rating, verified, imageUrls, created_at } = useReviewListItem({ blockData });
  if (!rating && !title && !body) return null;
  const name = reviewer?.name?.trimStart() ?? '';
  return (
    <View style={styles.review}>
      <View style={styles.head}>
        <View aria-hidden style={styles.badge}>
          <HvnText size="lg" face="medium" color="white">
            {[...name][0]}
          </HvnText>
        </View>
        <View style={styles.reviewer}>
          <HvnText face="medium">{name}</HvnText>
          {verified === 'confirmed-buyer' && (
            <HvnText size="mini" color="lightText">
              Verified Buyer
            </HvnText>
          )}
        </View>
      </View>
      {title ? <HvnText face="medium">{title}</HvnText> : null}
      {body ? (
        <HvnText color="textGray" style={styles.body}>
          {body}
        </HvnText>
      ) : null}
      {imageUrls.length > 0 && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.pictures}>
          {imageUrls.map((uri, place) => (
            <View key={uri}>
              <UrlImage uri={uri} resizeMode="cover" style={styles.picture} />
              {place === 2 && (
                <View style={styles.more}>
                  <HvnText size="mini" color="white">
                    +3
                  </HvnText>
                </View>
              )}
            </View>
          ))}
        </ScrollView>
      )}
      <View style={styles.foot}>
        <HvnText size="mini" color="lightText">
          {created_at}
        </HvnText>
        {rating ? (
          <View accessible accessibilityLabel={`${rating} / 5`} style={styles.rating}>
            <Star size={14} color={color.textOrange} isFilled />
            <HvnText size="mini">{String(rating)}</HvnText>
          </View>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  review: {
    gap: spacing.small,
    marginHorizontal: spacing.md,
    paddingVertical: spacing.md,
    borderBottomWidth: 1,
    borderBottomColor: color.brightGray,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.base },
  badge: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 24,
    backgroundColor: color.textOrange,
  },
  reviewer: { flex: 1, gap: 2 },
  body: { lineHeight: 20 },
  pictures: { gap: spacing.base },
  picture: { width: 40, height: 40, borderRadius: 4, backgroundColor: color.bgExLight },
  more: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: '#00000080',
  },
  foot: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: spacing.base },
  rating: { flexDirection: 'row', alignItems: 'center', gap: spacing.nano },
});
