import { useFollowing } from '@plovista/core/state/useFollowing';
import { entriesOf } from '@plovista/core/template/toList';
import type { ActionRecord } from '@plovista/core/types';
import { SlotCard } from '@plovista/core-theme/productCard/third/SlotCard';
import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Stepper } from '../../stepper/Stepper';
import { useGroceryMode } from '../lists/useGroceryMode';
import { BottomRight } from './BottomRight';
import { useCardStyles } from './useCardStyles';

/** A product as shops had it before this one. */
interface ScrollerProduct {
  id: string | number;
  name?: string;
  thumbnail?: string;
  saved?: boolean;
  on_sale?: boolean;
  /** What it cost before. */
  regular_price_display?: string;
  price_display?: string;
  sale_percentage?: string;
  in_stock?: boolean;
  /** The product has a page of the web, which its own action opens. */
  product_in_webview?: boolean;
  product_in_webview_action?: ActionRecord;
}

type UseAddToCart = () => readonly [
  state: { isLoading?: boolean },
  add: (product: ScrollerProduct, quantity?: number) => void,
];

interface ItemProps {
  /** How a product is put into the bag. Only a grocery's products are, from here. */
  useAddToCart?: UseAddToCart;
  staticTexts?: {
    groceryButtonText?: string;
    groceryButtonLoadingText?: string;
    outOfStockText?: string;
  };
  wishList?: unknown;
  onClick?: (action: ActionRecord | undefined) => void;
  onSaved?: (isSaved: boolean, product: ScrollerProduct) => void;
}

interface ProdcutScrollerProps extends ItemProps {
  data: {
    title?: string;
    data?: ScrollerProduct[];
    meta?: {
      show_view_more_button?: unknown;
      view_more_button_title?: string;
      view_more_action?: ActionRecord;
    };
  };
}

/** Products in a strip, for an owner that runs what is pressed. */
export function ProdcutScroller({ data: { title, data, meta = {} }, ...item }: ProdcutScrollerProps) {
  const { color } = usePvThemeState();
  return (
    <View>
      {title ? (
        <View style={styles.head}>
          <PlovistaText category="h1Heading" style={styles.title} accessibilityRole="header">
            {title}
          </PlovistaText>
          {meta.show_view_more_button ? (
            <Button
              small
              status="white"
              fontColor={color.primary}
              onPress={() => item.onClick?.(meta.view_more_action)}
            >
              {meta.view_more_button_title}
            </Button>
          ) : null}
        </View>
      ) : null}
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        {entriesOf(data).map((product) => (
          <ScrollerItem key={String(product.id)} {...item} product={product} />
        ))}
      </ScrollView>
    </View>
  );
}

function ScrollerItem({
  product,
  useAddToCart,
  staticTexts,
  ...item
}: ItemProps & { product: ScrollerProduct }) {
  const { name = '', thumbnail, on_sale = false, in_stock = false, saved = false } = product;
  const { color, font } = usePvThemeState();
  const __plovistaCustomStyles = useCardStyles('slots');
  const [isSaved, setSaved] = useFollowing(saved);
  const isGrocery = useGroceryMode({});
  const press = () =>
    item.onClick?.(
      product.product_in_webview
        ? product.product_in_webview_action
        : { type: 'OPEN_PRODUCT', params: { ...product } },
    );
  return (
    <SlotCard
      attributes={{ __plovistaCustomStyles }}
      card={{
        title: name,
        imageUrl: thumbnail,
        imageRatio: 1,
        salePrice: product.price_display ?? '',
        regularPrice: product.regular_price_display,
        onSale: on_sale,
        salePercentage: product.sale_percentage,
      }}
      inStock={in_stock}
      outOfStockText={staticTexts?.outOfStockText}
      onPress={press}
      overlay={
        <BottomRight
          wishList={item.wishList}
          addwish={isSaved}
          setAddwish={setSaved}
          onSaved={(isNowSaved) => item.onSaved?.(isNowSaved, product)}
          color={color}
          md={font.size.md}
          title={name}
        />
      }
    >
      {isGrocery && in_stock && useAddToCart ? (
        <AddButton product={product} useAddToCart={useAddToCart} staticTexts={staticTexts} />
      ) : null}
    </SlotCard>
  );
}

interface AddButtonProps extends Pick<ItemProps, 'staticTexts'> {
  product: ScrollerProduct;
  useAddToCart: UseAddToCart;
}

function AddButton({ product, useAddToCart, staticTexts }: AddButtonProps) {
  const [{ isLoading }, add] = useAddToCart();
  return (
    <Stepper
      adding={isLoading}
      addToCart={() => add(product)}
      buttonText={staticTexts?.groceryButtonText}
      buttonLoadingText={staticTexts?.groceryButtonLoadingText}
    />
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  title: { flex: 1 },
});
