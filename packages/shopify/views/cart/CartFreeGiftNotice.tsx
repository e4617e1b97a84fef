import { usePluginStore } from '@plovista/core/plugins/store';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import { useFreeGift } from '../../hooks/cart/useFreeGift';
import { useGift } from './useGift';

/** The next gift that the bag can earn, and what it still takes. */
export function CartFreeGiftNotice() {
  const [next] = useFreeGift().nextFreeGifts ?? [];
  return next ? <FreeGiftCard {...next} /> : null;
}

/** A gift on offer. */
export function FreeGiftCard({ message, product }: { message?: string; product?: unknown }) {
  const color = usePluginStore((state) =>
    String(state.plugins.shopify?.settings?.themeAccentColor || '#15803D'),
  );
  const { title, imageUrl, worth } = useGift(product);
  if (!title) return null;
  return (
    <View style={styles.block} testID="free-gift-notice">
      <View style={[styles.card, { borderColor: color }]}>
        <View testID="free-gift-image" style={styles.picture}>
          <UrlImage uri={imageUrl ?? ''} resizeMode="cover" style={StyleSheet.absoluteFill} />
        </View>
        <View style={styles.facts}>
          <View style={[styles.tag, { backgroundColor: `${color}26`, borderColor: `${color}33` }]}>
            <ThemeText fontFamily="medium" color={color} testId="free-gift-message">
              {message}
            </ThemeText>
          </View>
          <View style={styles.row}>
            <ThemeText fontFamily="medium" numberOfLines={3} testId="free-gift-title" style={styles.title}>
              {title}
            </ThemeText>
            <View style={styles.prices}>
              <ThemeText color="#858585" testId="free-gift-regular-price" style={styles.struck}>
                {worth}
              </ThemeText>
              <ThemeText size="md" fontFamily="bold" color={color}>
                FREE
              </ThemeText>
            </View>
          </View>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { padding: 12, backgroundColor: '#fff' },
  card: {
    flexDirection: 'row',
    gap: 6,
    padding: 12,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: 12,
  },
  picture: { width: 75, minHeight: 75, maxHeight: 100, borderRadius: 6, overflow: 'hidden' },
  facts: { flex: 1 },
  tag: {
    alignSelf: 'flex-start',
    marginBottom: 4,
    paddingVertical: 2,
    paddingHorizontal: 6,
    borderWidth: 1,
    borderRadius: 4,
  },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, marginTop: 2 },
  title: { flex: 1 },
  prices: { alignItems: 'flex-end' },
  struck: { textDecorationLine: 'line-through' },
});
