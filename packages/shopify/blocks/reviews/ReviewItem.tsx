/*
 * Draws one review from the block's data, which useReviewListItem first turns into the fields
 * shown. Title, body, name and pictures each leave out their element when they are missing or
 * empty. The avatar's colour is picked once when the module loads, so all reviews on the screen
 * share it and it doesn't flicker when they are drawn again.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { Badge } from '@plovista/ui/rows/Badge';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useReviewListItem } from '../../hooks/reviews/useReviewListItem';
import { Stars } from './Stars';

/**
 * Gives 127 to 254, in hex '7f' to 'fe'. That is always two digits, so three of them make a valid
 * six-digit colour, and one light enough for the dark letter on it.
 */
const lightShade = () => (127 + Math.floor(Math.random() * 128)).toString(16);

/** Another one each time the app starts. */
const avatarColor = `#${lightShade()}${lightShade()}${lightShade()}`;

/** What one shopper thinks of a product. */
export function ReviewItem({ blockData }: BlockViewProps) {
  const { title, body, reviewer, rating, verified, imageUrls, created_at } = useReviewListItem({ blockData });
  // A review may come without a reviewer; the name is then undefined.
  const name = reviewer?.name;
  // Spreading the name splits it by code points, so a first character outside the basic plane,
  // such as an emoji, isn't cut in half. Without a name the circle stays empty. The hook marks an
  // unverified review with the word 'nothing', not with an empty value, so the badge must compare
  // with that word.
  return (
    <View style={styles.review}>
      <View style={styles.header}>
        <View aria-hidden style={[styles.avatar, { backgroundColor: avatarColor }]}>
          <ThemeText size="md" fontFamily="bold" color="#1B1B1B">
            {[...(name ?? '')][0]?.toUpperCase()}
          </ThemeText>
        </View>
        <View style={styles.facts}>
          <View style={styles.line}>
            <Stars rating={rating} size={12} color="#FBBF24" />
            <ThemeText size="sm" color="#667085">
              {created_at}
            </ThemeText>
          </View>
          <View style={styles.line}>
            {verified !== 'nothing' && <Badge text="Verified" />}
            {name ? (
              <ThemeText size="sm" style={styles.name}>
                {name}
              </ThemeText>
            ) : null}
          </View>
        </View>
      </View>
      {title ? <ThemeText fontFamily="bold">{title}</ThemeText> : null}
      {body ? <ThemeText color="#3D4355">{body}</ThemeText> : null}
      {imageUrls.length > 0 && (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.pictures}>
          {imageUrls.map((uri) => (
            <UrlImage key={uri} uri={uri} resizeMode="cover" style={styles.picture} />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * The facts take the width beside the avatar, and the name may shrink, so a long name wraps
 * instead of running off the row.
 */
const styles = StyleSheet.create({
  review: {
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 16,
    backgroundColor: '#FFFFFF',
    borderBottomWidth: 1,
    borderBottomColor: '#E9EDF1',
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  avatar: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  facts: { flex: 1, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 8 },
  name: { flexShrink: 1 },
  pictures: { gap: 8 },
  picture: { width: 100, height: 100, borderRadius: 4 },
});
