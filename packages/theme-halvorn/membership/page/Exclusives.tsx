import type { BlockViewProps } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { useMembershipSettings } from '../membershipSettings';
import { getCollection } from './getCollection';

const { color, spacing } = HvnStyleTokens;

const limitsLines = "checkIfTrueFalse(plugins['shopify'].settings.control_number_of_lines_in_product_list)";
const lines = "plugins['shopify'].settings.number_of_lines_in_product_list";

const productsOf = (collectionId: string, title?: string) => ({
  customDataSource: {
    source: 'shopify',
    attributes: {
      mapping: { items: 'data.data.products.edges' },
      methodName: 'products',
      params: { collectionId, productsLimit: 20 },
    },
    repeatable: 'Yes',
    repeatItem: 'DataSource',
  },
  surface: 'product-scroller',
  referrer: { name: 'hvn-custom-shopify-product-scroller', type: 'product-scroller', title },
  // The title comes from the catalogue and is no template.
  ___excludeParsing: ['referrer'],
  hasPages: false,
  horizontal: true,
  gridViewListing: false,
  loadingLayout: 'product-scroller',
  __plovistaFlatListProps: { contentContainerStyle: { paddingLeft: spacing.md } },
  titleNumberOfLines: `{{ ${limitsLines} ? ${lines} : "" }}`,
});

function useTitleOf(collectionId: string): string | undefined {
  const [title, setTitle] = useState<string>();
  useEffect(() => {
    if (!collectionId) return;
    let isCurrent = true;
    getCollection(collectionId).then(
      (collection) => isCurrent && setTitle(collection?.title),
      (error) => logError('The collection for members could not be looked up', error),
    );
    return () => {
      isCurrent = false;
    };
  }, [collectionId]);
  return title;
}

interface ExclusivesProps
  extends Pick<BlockViewProps, 'BlockItem' | 'BlocksView' | 'currentAction' | 'onAction'> {
  /** Of what the page sells, for reports. */
  title?: string;
}

/** Garments that the shop shows to its members. */
export function Exclusives({ title, BlockItem, onAction, ...page }: ExclusivesProps) {
  const { collectionId, hasBanners, bannerCollectionId } = useMembershipSettings();
  const heading = useTitleOf(bannerCollectionId);
  if (!hasBanners && !collectionId) return null;
  const openAll = () => void onAction?.({ action: 'OPEN_COLLECTION', collectionId, params: { title: '' } });
  return (
    <View style={styles.block}>
      <View style={styles.head}>
        <HvnText role="heading" face="medium" size="xl">
          Exclusives
        </HvnText>
        <HvnText color="lightText">Here are some of the things we provide for you</HvnText>
      </View>
      {collectionId ? (
        <>
          <View style={styles.line}>
            <HvnText face="medium" size="md" numberOfLines={1} style={styles.heading}>
              {heading}
            </HvnText>
            <GuardedTouchable onPress={openAll} style={styles.all}>
              <HvnText size="md" color="primary">
                {'VIEW ALL '}
              </HvnText>
            </GuardedTouchable>
          </View>
          <BlockItem
            {...page}
            onAction={onAction}
            block={{
              name: 'plovista/shopify-product-list',
              clientId: 'membership-exclusives',
              isValid: true,
              innerBlocks: [],
              dependencies: { pageState: ['metaData'] },
              attributes: productsOf(collectionId, title),
            }}
          />
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingVertical: 56, backgroundColor: color.white },
  head: { gap: spacing.nano, paddingHorizontal: spacing.md },
  line: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing.md },
  heading: { flex: 1 },
  all: { minHeight: 44, justifyContent: 'center' },
});
