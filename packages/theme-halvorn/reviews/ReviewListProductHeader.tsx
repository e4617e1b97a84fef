import { toNumber } from '@plovista/shopify/data/format/money';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import { sizedPicture } from '../product/sizedPicture';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';
import { wholeRupees } from '../ui/rupees';
import type { ReviewedProduct } from './reviewedProduct';

const { color, spacing } = HvnStyleTokens;

const size = { width: 128, height: 160 };
/** Sharp on phones, whose points hold several pixels. */
const fileSize = { width: size.width * 3, height: size.height * 3 };

/** The product whose reviews are listed. */
export function ReviewListProductHeader({ product }: { product: ReviewedProduct }) {
  const picture = sizedPicture(product.variants?.edges[0]?.node.image?.url, fileSize);
  const price = wholeRupees(toNumber(product.priceRange?.maxVariantPrice?.amount));
  return (
    <View style={styles.product}>
      {picture ? <UrlImage uri={picture} resizeMode="cover" style={styles.picture} /> : null}
      <View style={styles.texts}>
        <HvnText size="lg" face="medium" accessibilityRole="header">
          {product.title}
        </HvnText>
        {price ? (
          <HvnText size="md" face="medium">
            {`${price} `}
            <HvnText size={10} color="lightText">
              incl. of all taxes
            </HvnText>
          </HvnText>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  product: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  picture: { ...size, borderRadius: spacing.small, backgroundColor: color.bgExLight },
  texts: { flex: 1, gap: spacing.small },
});
