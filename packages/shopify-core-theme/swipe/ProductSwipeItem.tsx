import { BlockScreen } from '@plovista/app/screens/BlockScreen';
import type { PageNavigation } from '@plovista/app/screens/Page';
import type { SwipeRoute } from '@plovista/app/swipe/SwipeNavigationScreen';
import { loadsShopsRecord } from '@plovista/shopify/actions/catalogue/shopsRecord';
import { readProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { useNavigation } from '@react-navigation/native';
import { openingParams } from './openingParams';

export const productPageId = 'productDetail';

interface ProductSwipeItemProps {
  /** As itself, or as the entry of a list. */
  product: unknown;
  route?: SwipeRoute;
}

/** The whole page of one product. */
export function ProductSwipeItem({ product, route }: ProductSwipeItemProps) {
  const navigation = useNavigation<PageNavigation>();
  const node = readProductRecord(product);
  // The page has its product, and must not load the one that the swipe screen was opened for.
  const given = { pageData: { node }, runDataSourceByDefault: false, showLoadingTillData: false };
  const ownParams = { ...openingParams(route), ...given, ...loadsShopsRecord(node) };
  const action = { action: 'OPEN_INAPP_PAGE', params: ownParams };
  const params = { pageId: productPageId, blockListKey: `flatlist-${node?.id}`, navigation, action };
  return <BlockScreen route={{ params }} />;
}
