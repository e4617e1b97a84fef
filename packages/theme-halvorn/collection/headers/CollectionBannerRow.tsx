import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { markFromOutside } from '@plovista/core/template/outside';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { FlatList, Platform, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GoogleAnalytics } from '../../analytics/GoogleAnalytics';
import { reportPromotion } from '../../analytics/reportPromotion';
import type { Referrer } from '../../productCard/cardRules';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { FootShade } from '../../ui/FootShade';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import type { BannerCollection } from './bannerList';
import { useStoreCollection } from './storeCollection';

const { color, spacing } = HvnStyleTokens;

type Renderer = Pick<BlockViewProps, 'onAction' | 'BlockItemRender'>;

interface CollectionBannerRowProps extends Renderer {
  collection: BannerCollection;
  /** Its place in the list. */
  index: number;
}

/** With more products than this, there is a way to all of them. */
const enough = 7;

/** A collection of a promotion: its banner, and its first products to scroll through. */
export function CollectionBannerRow({
  collection,
  index,
  onAction,
  BlockItemRender,
}: CollectionBannerRowProps) {
  const { id, handle, title } = collection;
  const { width } = useWindowDimensions();
  const count = useStoreCollection(handle).collection?.products_count ?? '';
  if (title === 'All Collections') return null;

  const open = () => {
    void onAction?.(markFromOutside({ action: 'OPEN_COLLECTION', collectionId: id, params: { title } }));
    reportPromotion({
      promotion_id: shopifyIdHelper(id, true),
      promotion_name: title,
      creative_name: title ?? '',
      creative_slot: `${title} | ${index}`,
    });
  };
  const viewMore = () => {
    open();
    void GoogleAnalytics('view_more_click', { collection_name: title, cta_text: 'View Collection' });
  };

  const products = collection.products?.edges ?? [];
  const hasMore = products.length > enough;
  const referrer = { name: handle || 'NA', title: title || 'NA', type: 'custom-collection' };
  return (
    <View style={styles.row}>
      <Banner collection={collection} count={count} onPress={open} />
      <FlatList
        horizontal
        data={products}
        keyExtractor={({ node }) => node.id}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.products}
        renderItem={({ item, index: productIndex }) => (
          <View style={{ width: width / 2, paddingEnd: spacing.small }}>
            <RowProductItem
              product={item}
              productIndex={productIndex}
              collectionId={id}
              referrer={referrer}
              onAction={onAction}
              BlockItemRender={BlockItemRender}
            />
          </View>
        )}
        ListFooterComponent={hasMore ? <ViewMore onPress={viewMore} /> : null}
      />
      {hasMore && (
        <GuardedTouchable onPress={viewMore} style={styles.all}>
          <HvnText face="medium" style={styles.underlined}>{`View All ${count} Products`}</HvnText>
        </GuardedTouchable>
      )}
    </View>
  );
}

interface BannerProps {
  collection: BannerCollection;
  count: number | string;
  onPress: () => void;
}

function Banner({ collection, count, onPress }: BannerProps) {
  const url = collection.banner_list_image?.reference?.image?.url;
  if (!url) return null;
  const description = collection.banner_list_description?.value;
  return (
    <GuardedTouchable onPress={onPress} activeOpacity={0.8} style={styles.banner}>
      <UrlImage uri={url} resizeMode="cover" style={StyleSheet.absoluteFill} />
      <FootShade style={styles.foot}>
        <HvnText face="semiBold" size="xl" color="white">
          {collection.title}
        </HvnText>
        {description ? <HvnText color="white">{description}</HvnText> : null}
        <View style={styles.line}>
          <HvnText size="small" color="white">{`${count} Products`}</HvnText>
          <HvnText face="medium" size="small" color="white" style={styles.underlined}>
            View All
          </HvnText>
        </View>
      </FootShade>
    </GuardedTouchable>
  );
}

const ViewMore = ({ onPress }: { onPress: () => void }) => (
  <GuardedTouchable onPress={onPress} style={styles.more}>
    <View style={styles.round}>
      <Icon name="arrow-right" size={24} color={color.white} />
    </View>
    <HvnText face="medium">View More</HvnText>
  </GuardedTouchable>
);

interface RowProductItemProps extends Renderer {
  product: ProductEdge;
  /** Its place among those of the row. */
  productIndex: number;
  collectionId: string;
  referrer: Referrer;
}

function RowProductItem({ product, BlockItemRender, onAction, ...attributes }: RowProductItemProps) {
  const block = {
    name: 'plovista/product-grid-item',
    attributes: {
      // Nothing in them is a template.
      __experimentalDisableListItemParser: true,
      gridViewListing: false,
      flashListComponent: true,
      horizontal: true,
      ...attributes,
    },
  };
  return <BlockItemRender block={block} blockData={product} onAction={onAction} />;
}

const styles = StyleSheet.create({
  row: { gap: spacing.md, paddingBottom: spacing.xl },
  banner: {
    height: Platform.OS === 'android' ? 530 : 510,
    marginHorizontal: spacing.small,
    borderRadius: spacing.small,
    overflow: 'hidden',
  },
  foot: { gap: spacing.small, paddingHorizontal: spacing.md, paddingTop: 80, paddingBottom: spacing.md },
  line: { flexDirection: 'row', justifyContent: 'space-between', paddingTop: spacing.small },
  underlined: { textDecorationLine: 'underline' },
  products: { paddingHorizontal: spacing.small },
  more: { width: 180, height: 230, alignItems: 'center', justifyContent: 'center', gap: spacing.small },
  round: {
    width: 65,
    height: 65,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 33,
    backgroundColor: color.primaryBlack,
  },
  all: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
