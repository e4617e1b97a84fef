/*
 * Lets the shopper pick products, sizes and quantities from the bundle that the page was opened
 * with. The bundle comes from the page's state, useBundleForm keeps one selection for each
 * product, and the rows and the total bar both work on that one form. Rows and selections are
 * matched by position.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BundleItemRow } from './BundleItemRow';
import { BundleTotalBar } from './BundleTotalBar';
import { type ProductBundle, productsOf } from './productBundle';
import { useBundleForm } from './useBundleForm';

/** The page's bundle, from which the shopper picks what to buy, in which size. */
export function ProductBundleDetailView({ onAction }: BlockViewProps) {
  const bundle = usePageState((state) => state.blockData as ProductBundle | undefined);
  // useBundleForm sets up its selections only when it mounts. The key makes another bundle mount a
  // new form, so that choices never carry over to products they were not made for.
  return <BundleForm key={bundle?.id} bundle={bundle ?? nothing} onAction={onAction} />;
}

const nothing: ProductBundle = { id: '' };

function BundleForm({ bundle, onAction }: { bundle: ProductBundle } & Pick<BlockViewProps, 'onAction'>) {
  const form = useBundleForm(bundle, onAction);
  return (
    <View style={styles.page}>
      <ScrollView style={styles.scroller} contentContainerStyle={styles.list}>
        {productsOf(bundle).map((product, index) => {
          // May be undefined if the bundle gains products after the form was set up; such a
          // product gets no row.
          const item = form.items[index];
          return (
            item && (
              <BundleItemRow
                key={product.id}
                product={product}
                item={item}
                onChange={(changed) => form.change(index, changed)}
              />
            )
          );
        })}
      </ScrollView>
      <BundleTotalBar {...form} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  scroller: { flex: 1 },
  list: { paddingHorizontal: 16 },
});
