import { PageTop } from '@plovista/app/screens/PageTop';
import type { SwipeRoute } from '@plovista/app/swipe/SwipeNavigationScreen';
import { useSwipeNavigationStore } from '@plovista/app/swipe/swipeStore';
import { useTranslate } from '@plovista/app/theme/translations';
import { ReloadView } from '@plovista/app/ui/ReloadView';
import { useDataSourceV2 } from '@plovista/core/dataSources/queries';
import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { ShopifyDataSourceConfig } from '@plovista/shopify/data/requests/ShopifyDataSourceConfig';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { getInitialItem, openingParams } from './openingParams';
import { ProductSwipeItem, productPageId } from './ProductSwipeItem';

interface ProductSwipeInitialItemProps {
  route: SwipeRoute;
  /** A product of the list. Without one, the page starts with the product that it was opened for. */
  currentItem?: unknown;
}

export function ProductSwipeInitialItem({ route, currentItem }: ProductSwipeInitialItemProps) {
  const product = currentItem ?? getInitialItem({ route });
  return product ? <ProductSwipeItem product={product} route={route} /> : <LoadedProduct route={route} />;
}

function LoadedProduct({ route }: { route: SwipeRoute }) {
  const { productId, productHandle } = openingParams(route)?.initialItemQuery ?? {};
  const dataSource = ShopifyDataSourceConfig.Product({ productHandle, productId });
  const [{ isLoading, isLoadingError, refetch }, { item: product }] = useDataSourceV2<ProductRecord>({
    dataSource,
    filterParams: {},
  });
  const setState = useSwipeNavigationStore((store) => store.setState);
  useEffect(() => {
    if (product) setState({ ...product });
  }, [product, setState]);
  if (!isLoading && !isLoadingError) return <ProductSwipeItem product={product} route={route} />;
  return (
    <View style={styles.page}>
      <PageTop pageId={productPageId} />
      {isLoading ? <Bars /> : <ReloadView onReload={() => void refetch()} />}
    </View>
  );
}

function Bars() {
  const translate = useTranslate();
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={translate('Loading')}
      style={styles.bars}
    >
      {[450, 75, 50].map((height) => (
        <View key={height} style={[styles.bar, { height }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bars: { flex: 1, gap: 12, backgroundColor: '#FFFFFF' },
  bar: { width: '100%', borderRadius: 4, backgroundColor: '#EEEEEC' },
});
