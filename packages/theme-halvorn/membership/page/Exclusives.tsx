import type { BlockViewProps } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CollectionProductsBlock } from '../../rows/scrollers/CollectionProductsBlock';
import { stripAt } from '../../rows/strip';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { membershipSettings } from '../membershipSettings';
import { getCollection } from './getCollection';

const { color, spacing } = HvnStyleTokens;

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

interface ExclusivesProps extends Pick<BlockViewProps, 'BlocksView' | 'currentAction' | 'onAction'> {
  /** Of what the page sells, for reports. */
  title?: string;
}

/** Garments that the shop shows to its members. */
export function Exclusives({ title, onAction, ...page }: ExclusivesProps) {
  const { collectionId, hasBanners, bannerCollectionId } = membershipSettings();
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
          <CollectionProductsBlock
            {...page}
            clientId="membership-exclusives"
            collectionId={collectionId}
            title={title}
            name="hvn-custom-shopify-product-scroller"
            limit={20}
            contentStyle={stripAt(spacing.md)}
            onAction={onAction}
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
