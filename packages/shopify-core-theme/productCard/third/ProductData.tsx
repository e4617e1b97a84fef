/*
 * Stacks the stock notes above the product's title. It fetches no product data: the stock flags
 * and texts come in as props and are turned into entries for Notes, where a false entry stands for
 * a note that does not apply.
 */
import { useStyles } from '@plovista/app/theme/styleSheet';
import { isTrue, isTrueOrOne } from '@plovista/core/switches';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { StartText } from '../../text/StartText';
import type { BrandColor, CardStyles } from '../cardProps';
import { Notes } from '../Notes';

interface ProductDataProps {
  title?: string;
  /**
   * Passes through isTrueOrOne, so '1' counts as in stock as well as true.
   */
  in_stock?: unknown;
  outOfStockText?: string;
  show_last_few_remaining?: unknown;
  last_few_remaining_text?: string;
  brandColor?: BrandColor;
  productTitle?: StyleProp<ViewStyle>;
  titleNumberOfLines?: number;
  __plovistaCustomStyles?: CardStyles;
}

/** The name of a product, below what there is to say of its stock. */
export function ProductData(props: ProductDataProps) {
  // The default text fills in for undefined only; an empty string stays empty.
  const { outOfStockText = 'Out of Stock', __plovistaCustomStyles: customStyles = {} } = props;
  const { text } = useStyles().theme.colors;
  // Neither flag looks at the other, so a product marked both scarce and out of stock hands over
  // both texts, scarcity first.
  const isScarce = isTrue(props.show_last_few_remaining);
  return (
    <View style={[styles.data, props.productTitle]}>
      <Notes
        brandColor={props.brandColor}
        notes={[
          [isScarce && props.last_few_remaining_text, customStyles.last_few_remaining_text],
          [!isTrueOrOne(props.in_stock) && outOfStockText, customStyles.out_of_stock_text],
        ]}
      />
      <StartText
        size="sm"
        color={text}
        numberOfLines={props.titleNumberOfLines}
        style={customStyles.product_title}
      >
        {props.title}
      </StartText>
    </View>
  );
}

const styles = StyleSheet.create({ data: { gap: 2, marginTop: 8 } });
