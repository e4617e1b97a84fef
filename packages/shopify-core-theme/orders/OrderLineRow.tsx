/*
 * Draws one line of an order: a picture, a title and, beneath it, the variant beside the quantity
 * and price. The row takes its picture as a ready-made node, so a caller can wrap LinePicture in
 * something that can be pressed before handing it over. LinePicture can also be used without the
 * row. Both components read their styles from the one themed sheet at the end.
 */
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { StartText } from '../text/StartText';

interface LinePictureProps {
  /** Absent where the shop no longer has the product. */
  uri?: string;
  width: number;
  height: number;
}

/**
 * Width and height are gathered into one object that sizes both the frame and the image. With a
 * missing or empty uri the frame keeps its size and loading colour, so the texts beside it don't
 * shift.
 */
export function LinePicture({ uri, ...size }: LinePictureProps) {
  const { styles } = useStyles(styleSheet);
  return (
    <View style={[styles.picture, size]}>
      {uri ? <UrlImage uri={uri} resizeMode="cover" style={size} /> : null}
    </View>
  );
}

interface OrderLineRowProps {
  picture: ReactNode;
  title?: string;
  variantTitle: string;
  quantity?: number;
  /** Of one piece. */
  price: string;
}

/** What was bought, how many of it, and what one costs. */
export function OrderLineRow({ picture, title, variantTitle, quantity, price }: OrderLineRowProps) {
  const { styles, theme } = useStyles(styleSheet);
  // An empty variantTitle leaves a bare View as the first child, so no tinted label without text
  // is drawn. Quantity 3 with price ₹100 reads "3 x ₹100"; the price arrives already formatted.
  return (
    <View style={styles.line}>
      {picture}
      <View style={styles.texts}>
        <StartText color={theme.colors.text}>{title}</StartText>
        <View style={styles.figures}>
          {variantTitle ? (
            <StartText size="sm" color={theme.colors.lightText} style={styles.variant}>
              {variantTitle}
            </StartText>
          ) : (
            <View />
          )}
          <ThemeText color={theme.colors.text} style={styles.price}>{`${quantity} x ${price}`}</ThemeText>
        </View>
      </View>
    </View>
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({
  picture: { borderRadius: 4, overflow: 'hidden', backgroundColor: colors.loading },
  line: { flexDirection: 'row', gap: 12 },
  texts: { flex: 1, justifyContent: 'space-between', gap: 6 },
  figures: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    rowGap: 4,
  },
  variant: {
    flexShrink: 1,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: colors.lightBackground,
  },
  // At the far side also where it has a row to itself.
  price: { marginStart: 'auto' },
}));
