/*
 * Breaks a price down in a bottom sheet: the regular price, the selling price and what is saved.
 * The caller owns the visibility, and the sheet and its close button both just call `onClose`. The
 * selling price depends on `onSale`, the other two parts on the regular price. The saved amount
 * has its tags stripped first and its entities decoded afterwards, so `<b>&#36;5.00</b>` reads as
 * `$5.00`.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { stripTags } from '@plovista/app/ui/stripTags';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { TableCell } from '@plovista/ui/rows/TableCell';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { decodeHTML } from 'entities/decode';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

export interface PriceDetailsProps {
  isVisible: boolean;
  onClose: () => void;
  salePrice: string;
  /**
   * An empty string leaves out both its own row and the line about the savings.
   */
  regularPrice: string;
  onSale: boolean;
  /** In the shop's money format, which is HTML. */
  savedAmount?: string;
  /** How much less it is, such as "20 % OFF". */
  reduction?: string;
  /**
   * When undefined, it takes the green from the parameter defaults, so a caller can pass an
   * optional colour straight through.
   */
  savingsColor?: string;
}

/** How a reduced price comes about. */
export function PriceDetails({
  isVisible,
  onClose,
  salePrice,
  regularPrice,
  onSale,
  savedAmount = '',
  reduction,
  savingsColor = '#16A34A',
}: PriceDetailsProps) {
  const translate = useTranslate();
  // Read through the hook so that the limit on the list's height follows rotation and resizing.
  const { height } = useWindowDimensions();
  return (
    <AppModal
      isVisible={isVisible}
      onClose={onClose}
      placement="bottom"
      label="Price details"
      cornerRadius={16}
    >
      <View style={styles.head}>
        <ThemeText size="lg" fontFamily="medium">
          Price details
        </ThemeText>
        <CloseButton testID="price-detail-close" size={22} color="#1B1B1B" onPress={onClose} />
      </View>
      <ScrollView style={[styles.content, { maxHeight: height * 0.8 - headHeight }]}>
        {regularPrice ? (
          <TableCell
            attributes={{
              title: 'Maximum Retail Price',
              subTitle: 'Including all Taxes',
              value: regularPrice,
            }}
          />
        ) : null}
        {onSale && <TableCell attributes={{ title: 'Selling Price', value: salePrice }} />}
        {regularPrice ? (
          <ThemeText color={savingsColor} style={styles.savings}>
            {translate('Total savings for this product is')}
            <ThemeText
              color={savingsColor}
            >{`${decodeHTML(stripTags(savedAmount))} (${reduction})`}</ThemeText>
          </ThemeText>
        ) : null}
      </ScrollView>
    </AppModal>
  );
}

/**
 * Used for the head and subtracted from the list's limit, so that both together stay within 80 %
 * of the window. At a height of 800 the list gets at most 800 * 0.8 - 60 = 580 before it scrolls.
 */
const headHeight = 60;

const styles = StyleSheet.create({
  head: {
    height: headHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingStart: 16,
    paddingEnd: 8,
  },
  content: { flexGrow: 0, paddingHorizontal: 8, paddingBottom: 16 },
  savings: { padding: 12, textAlign: 'center' },
});
