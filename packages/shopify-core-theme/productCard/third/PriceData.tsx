/*
 * Lays out the sale price, the full price and a discount badge in a row that wraps when it gets
 * too narrow. The prices arrive as finished texts and are not calculated here; whether the full
 * price shows is left to FullPrice, which receives all the props.
 */
import { useStyles } from '@plovista/app/theme/styleSheet';
import { Badge } from '@plovista/ui/rows/Badge';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { BrandColor, CardStyles } from '../cardProps';
import { FullPrice } from '../FullPrice';

interface PriceDataProps {
  salePrice: string;
  regularPrice?: string;
  onSale: boolean;
  priceSale?: unknown;
  /**
   * Null or an empty text means no badge, even while onSale is true; a percentage without onSale
   * shows none either.
   */
  salePercentage?: string | null;
  brandColor?: BrandColor;
  styles?: StyleProp<ViewStyle>;
  __plovistaCustomStyles?: CardStyles;
}

/** What a product costs, and how much less than before. */
export function PriceData(props: PriceDataProps) {
  // FullPrice takes the custom styles under the name customStyles, so they are unpacked here and
  // handed on separately.
  const { salePrice, onSale, salePercentage, __plovistaCustomStyles: customStyles = {} } = props;
  const { text } = useStyles().theme.colors;
  return (
    <View style={[looks.prices, props.styles, customStyles.price_data_container]}>
      <ThemeText size="sm" color={text} style={customStyles.sale_price}>
        {salePrice}
      </ThemeText>
      <FullPrice {...props} customStyles={customStyles} />
      {onSale && salePercentage ? (
        <Badge
          text={salePercentage}
          color="#16A34A"
          customStyles={{ containerStyle: customStyles.sale_badge }}
        />
      ) : null}
    </View>
  );
}

const looks = StyleSheet.create({
  prices: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 6,
    rowGap: 2,
    marginTop: 2,
  },
});
