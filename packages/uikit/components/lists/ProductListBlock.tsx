import { actionOnPressHelper } from '@plovista/app/blocks/actionOnPress';
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { useOptionAsBoolean } from '@plovista/core/appSettings';
import { useFollowing } from '@plovista/core/state/useFollowing';
import { toList } from '@plovista/core/template/toList';
import type { ActionRecord } from '@plovista/core/types';
import { HeartIcon } from '@plovista/core-theme/productCard/HeartIcon';
import { readProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { ProductRow } from '../../list/ProductRow';
import { SaveButton } from '../../list/SaveButton';
import { Stepper } from '../../stepper/Stepper';
import { usePvThemeState } from '../../theme/PvThemeProvider';
import { AppTouchable } from '../../touchable/AppTouchable';
import { hitArea } from '../../touchable/hitArea';
import { useRowQuantity } from './useRowQuantity';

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
  const isGrocery = useOptionAsBoolean('grocery_mode');
  const groceryMode = attributes.groceryMode ?? isGrocery;
  const product = readProductRecord(data);
  const { id = '', variants } = product ?? {};
  const hasVariants = isVariable(product) || toList(variants?.edges).length > 1;

  const row = useRowQuantity({ product: data, inBag: cartCountMaps?.[id] ?? 0, onAction, pageDispatch });
  const [isSaved, setSaved] = useFollowing(savedItemIds?.[id] === true);
  const save = () => {
    setSaved(!isSaved);
    void onAction?.({ action: isSaved ? 'REMOVE_ITEM' : 'SAVE_ITEM', params: { item: data } });
  };
  const press = actionOnPressHelper(props);
  return (
    <ProductRow
      clientId={clientId}
      uri={attributes.uri}
      title={attributes.title}
      price={attributes.salePrice}
      earlierPrice={onSale ? regularPrice : undefined}
      description={attributes.short_description}
      attribute={toList(attributes.attribute)}
      saleBadge={onSale ? attributes.salePercentage : undefined}
      outOfStock={!in_stock}
      onPress={press}
    >
      {!in_stock && (
        <SaveButton isSaved={isSaved} onPress={save} texts={['Add to wishlist', 'Added to Wishlist']} />
      )}
      {in_stock && groceryMode ? (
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
        <HeartButton isSaved={isSaved} title={attributes.title} onPress={save} />
      )}
    </ProductRow>
  );
}

/** Shops that came before this one mark products that have variants. */
const isVariable = (product: object | undefined): boolean =>
  product !== undefined && 'type' in product && product.type === 'variable';

interface HeartButtonProps {
  isSaved: boolean;
  title?: string;
  onPress: () => void;
}

function HeartButton({ isSaved, title = '', onPress }: HeartButtonProps) {
  const translate = useTranslate();
  const { color, font } = usePvThemeState();
  return (
    <AppTouchable
      accessibilityLabel={`${translate(isSaved ? 'Forget' : 'Save')} ${translate(title)}`}
      hitSlop={hitArea(font.size.lg, font.size.lg)}
      onPress={onPress}
    >
      <HeartIcon size={font.size.lg} color={isSaved ? color.danger : color.grey} isFilled={isSaved} />
    </AppTouchable>
  );
}
