import { actionOnPressHelper } from '@plovista/app/blocks/actionOnPress';
import type { BlockViewProps } from '@plovista/app/types';
import { useFresh } from '@plovista/core/hooks/drawing';
import { entriesOf, toList } from '@plovista/core/template/toList';
import type { ActionRecord } from '@plovista/core/types';
import { HeartToggle } from '@plovista/core-theme/productCard/HeartToggle';
import { needsPage } from '@plovista/shopify/data/catalogue/needsPage';
import { readProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { isOffSale } from '@plovista/shopify/hooks/products/purchaseRules';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { ProductRow } from '../../list/ProductRow';
import { SaveButton } from '../../list/SaveButton';
import { Stepper } from '../../stepper/Stepper';
import { isVariable } from './isVariable';
import { useGroceryMode } from './useGroceryMode';
import { useRowQuantity } from './useRowQuantity';
import { useSaved } from './useSaved';

interface ProductListAttributes {
  uri?: string;
  title?: string;
  salePrice?: string;
  /** The earlier price of a product on sale. */
  regularPrice?: string;
  onSale?: unknown;
  salePercentage?: string;
  in_stock?: unknown;
  short_description?: string;
  attribute?: { label: string }[];
  /** Lets the shopper count the product here. By default, the shop's option `grocery_mode` says so. */
  groceryMode?: boolean;
  /** Shows a heart, outside grocery mode. */
  wishList?: boolean;
  /** By the product's id. */
  savedItemIds?: Record<string, unknown>;
  cartCountMaps?: Record<string, number>;
  plovistaAction?: ActionRecord;
}

type ProductListProps = Pick<BlockViewProps<ProductListAttributes>, 'attributes'> &
  Partial<Pick<BlockViewProps, 'clientId' | 'onAction' | 'onPress' | 'pageDispatch' | 'blockData'>> & {
    /** The product; else it is the block's own data. */
    data?: unknown;
  };

/** A product in a list, which can be saved and, in a grocery, counted. */
export function ProductListBlock(props: ProductListProps) {
  const { attributes, clientId, onAction, data = props.blockData, pageDispatch } = props;
  const { onSale, regularPrice, in_stock, cartCountMaps, savedItemIds, wishList } = attributes;
  const groceryMode = useGroceryMode(attributes);
  const product = readProductRecord(data);
  const { id = '', variants } = product ?? {};
  const isMeasured = useFresh(() => needsPage(product));
  const hasVariants = isMeasured || isVariable(product) || toList(variants?.edges).length > 1;

  const row = useRowQuantity({ product: data, inBag: cartCountMaps?.[id] ?? 0, onAction, pageDispatch });
  const { isSaved, save } = useSaved({
    saved: savedItemIds?.[id] === true,
    params: { item: data },
    onAction,
  });
  const toggle = () => void save(!isSaved);
  const press = actionOnPressHelper(props);
  const { color, font } = usePvThemeState();
  return (
    <ProductRow
      clientId={clientId}
      uri={attributes.uri}
      title={attributes.title}
      price={attributes.salePrice}
      earlierPrice={onSale ? regularPrice : undefined}
      description={attributes.short_description}
      attribute={entriesOf(attributes.attribute)}
      saleBadge={onSale ? attributes.salePercentage : undefined}
      outOfStock={!in_stock}
      onPress={press}
    >
      {!in_stock && (
        <SaveButton isSaved={isSaved} onPress={toggle} texts={['Add to wishlist', 'Added to Wishlist']} />
      )}
      {in_stock && groceryMode && !isOffSale(product) ? (
        <Stepper
          count={row.quantity}
          customizable={hasVariants}
          adding={row.isBusy}
          buttonLoadingText="Loading"
          // Which variant it shall be is said on the product's page.
          addToCart={hasVariants ? press : () => row.change(1)}
          onChange={row.change}
        />
      ) : null}
      {wishList === true && !groceryMode && (
        <HeartToggle
          isSaved={isSaved}
          title={attributes.title}
          size={font.size.lg}
          colors={[color.danger, color.grey]}
          onPress={toggle}
        />
      )}
    </ProductRow>
  );
}
