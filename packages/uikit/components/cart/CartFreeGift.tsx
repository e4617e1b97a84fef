import type { BlockViewProps } from '@plovista/app/types';
import { useAppStorage } from '@plovista/core/state/appStorage';
import { useGift } from '@plovista/shopify/views/cart/useGift';
import { AppImage } from '@plovista/ui/base/images/AppImage';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { StyleSheet, View } from 'react-native';

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /** What the bag can earn next. The shop's configuration brings what writes it. */
    next_free_gift_product?: { productData?: unknown };
  }
}

/** Tells of a gift that the bag can earn, and shows it once the app has it. */
export function CartFreeGift({
  attributes: { message },
}: Pick<BlockViewProps<{ message?: string }>, 'attributes'>) {
  const product = useAppStorage((state) => state.next_free_gift_product?.productData);
  const { title, imageUrl, worth } = useGift(product);
  if (!message) return null;
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <PlovistaText category="highlighter1" status="white">
          {message}
        </PlovistaText>
      </View>
      {title ? (
        <View style={styles.gift}>
          <AppImage uri={imageUrl} accessible={false} style={styles.picture} />
          <View style={styles.texts}>
            <PlovistaText numberOfLines={2}>{title}</PlovistaText>
            <View style={styles.prices}>
              <PlovistaText category="bodyParagraphBold" fontColor={green}>
                FREE
              </PlovistaText>
              <PlovistaText category="highlighter1" fontColor="#595959" style={styles.struck}>
                {worth}
              </PlovistaText>
            </View>
          </View>
        </View>
      ) : null}
    </View>
  );
}

const green = '#3AB75B';

const styles = StyleSheet.create({
  card: { margin: 12, borderRadius: 12, overflow: 'hidden', backgroundColor: '#FFFFFF' },
  head: { paddingHorizontal: 12, paddingVertical: 6, backgroundColor: green },
  gift: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  picture: { width: 65, height: 65, borderWidth: 1, borderColor: '#E9EDF1', borderRadius: 8 },
  texts: { flex: 1, gap: 4 },
  prices: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  struck: { textDecorationLine: 'line-through' },
});
