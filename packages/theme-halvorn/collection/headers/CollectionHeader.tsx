import type { BlockViewProps } from '@plovista/app/types';
import { useInfiniteDataSource } from '@plovista/core/dataSources/queries';
import { valueAt } from '@plovista/core/dataSources/values';
import { logError } from '@plovista/core/log/developerLog';
import { usePageState } from '@plovista/core/state/pageState';
import { openUrl } from '@plovista/platform/links';
import { ShopifyDataSourceConfig } from '@plovista/shopify/data/requests/ShopifyDataSourceConfig';
import { HtmlView } from '@plovista/uikit/html/HtmlView';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { collectionOf } from './pageCollection';
import { useStoreCollection } from './storeCollection';

const { color, font, spacing } = HvnStyleTokens;

interface CollectionHeaderAttributes {
  isSearch?: boolean;
  title?: string;
  subTitle?: string;
  description?: string;
}

/** How many products the page's list has; it asks as the grid does, so both share one answer. */
function useProductCount(isSearch: boolean, collectionId?: string): number {
  const filter = usePageState((state) => state.filter);
  const searchQuery = usePageState((state) => state.searchQuery);
  const sort = usePageState((state) => state.sort);
  const { ProductsBySearch, ProductsByCollection } = ShopifyDataSourceConfig;
  const dataSource = isSearch ? ProductsBySearch({ searchQuery }) : ProductsByCollection({ collectionId });
  const [{ data }] = useInfiniteDataSource({
    dataSource,
    enabled: Boolean(dataSource),
    filterParams: { filter, searchQuery, sort },
  });
  return Number(valueAt(data?.pages[0], 'data.data.products.totalCount')) || 0;
}

/** A collection's title, how many items its list holds, and what the shop says of it. */
export function CollectionHeader({ attributes, blockData }: BlockViewProps<CollectionHeaderAttributes>) {
  const { id, handle } = collectionOf(blockData);
  const count = useProductCount(attributes.isSearch === true, id);
  const { collection, error } = useStoreCollection(handle);
  useEffect(() => {
    if (error) logError('The web shop did not tell of the collection', error);
  }, [error]);

  if (!collection || !count) return null;
  const {
    title = collection.title,
    subTitle = `${count} items`,
    description = collection.description,
  } = attributes;
  return (
    <View style={styles.header}>
      <View style={styles.line}>
        <HvnText role="heading" face="medium" size="semiLg" style={styles.title}>
          {title}
        </HvnText>
        <HvnText size="small" color="lightText">
          {subTitle}
        </HvnText>
      </View>
      {description ? (
        <HtmlView html={description} faces={faces} tagStyles={tagStyles} onLinkPress={open} />
      ) : null}
    </View>
  );
}

const open = (url: string) =>
  void openUrl(url).catch((error) => logError('A link could not be opened', error));

const faces = { regular: font.family.regular, bold: font.family.semiBold };
const tagStyles = { div: { fontSize: font.size.base, color: color.lightText } };

const styles = StyleSheet.create({
  header: { gap: spacing.mini, padding: spacing.md },
  line: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing.small },
  title: { flexShrink: 1 },
});
