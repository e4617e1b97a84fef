/*
 * Presents a collection from the block's attributes: optional texts, two pictures side by side, a
 * row header and a strip of products. One action ties the lower half together, since its
 * `collectionId` selects the products and the whole action is sent when "view all" is pressed. The
 * remaining block props are passed through to the product strip.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { isOn } from '@plovista/core/switches';
import type { ActionRecord } from '@plovista/core/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import { RowHeader } from '../../rows/RowTitle';
import { CollectionProductsBlock } from '../../rows/scrollers/CollectionProductsBlock';
import { stripAt } from '../../rows/strip';
import { ViewAll } from '../../rows/ViewAll';
import type { Media } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { Headline, Paragraph } from '../texts';

const { dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

/**
 * An editor may leave out any of these. Missing texts drop out of the layout, while a missing
 * picture leaves its space empty.
 */
export interface LuxuryCollectionAttributes {
  title?: string;
  subTitle?: string;
  description?: string;
  image_left?: Media;
  image_right?: Media;
  backGroundColor?: string;
  /**
   * Read through `isOn` instead of being tested directly, so that helper decides what counts as
   * on.
   */
  showViewAllButton?: boolean;
  /** Opens the collection that the block is about. */
  plovistaAction?: ActionRecord & { collectionId?: string };
}

/** Makes a shopper curious about a collection: two pictures, and its first products in a strip. */
export function LuxuryCollection({ attributes, ...page }: BlockViewProps<LuxuryCollectionAttributes>) {
  // `attributes` is split off in the signature, so spreading `page` further down does not hand
  // this block's attributes to the product strip.
  const { title, subTitle, description, image_left, image_right, backGroundColor } = attributes;
  const { showViewAllButton, plovistaAction } = attributes;
  // Does nothing when the block has no action or the page gives no `onAction`.
  const viewAll = () => void (plovistaAction && page.onAction?.(plovistaAction));
  // The row header has its title only when the block has one, but "view all" can stand there
  // alone. On the product strip the named props follow the spread, so they win over props of the
  // same name in `page`; keep that order.
  return (
    <View style={[styles.block, { backgroundColor: backGroundColor }]}>
      <View style={styles.words}>
        {title ? <Headline>{title}</Headline> : null}
        {subTitle ? <HvnText face="medium">{subTitle}</HvnText> : null}
        {description ? <Paragraph>{description}</Paragraph> : null}
      </View>
      <View style={styles.pictures}>
        <Picture image={image_left} width={fullWidth / 1.97} />
        <Picture image={image_right} width={fullWidth / 2.59} />
      </View>
      <RowHeader title={title ? 'Shop Collection' : undefined}>
        {isOn(showViewAllButton) && <ViewAll onPress={viewAll} />}
      </RowHeader>
      <CollectionProductsBlock
        {...page}
        collectionId={plovistaAction?.collectionId}
        title="The Gentleman Cut"
        name="hvn-custom-shopify-product-scroller"
        requestSurface="product-scroller"
        contentStyle={styles.strip}
      />
    </View>
  );
}

/**
 * The frame is drawn even without a picture, so the other one stays in its place. Both share one
 * height and differ in width: with a full width of 390 they are 260 high and about 198 and 151
 * wide, which with the gap of 6.5 makes about 355.
 */
const Picture = ({ image, width }: { image?: Media; width: number }) => (
  <View style={{ width, height: fullWidth / 1.5 }}>
    {image?.url ? <UrlImage uri={image.url} resizeMode="cover" style={styles.filling} /> : null}
  </View>
);

/**
 * The words, the pictures and the strip all start from `spacing.base`, so a change to one belongs
 * in the others too.
 */
const styles = StyleSheet.create({
  // The cards have room of their own below them.
  block: { paddingTop: spacing.xl },
  words: { gap: spacing.mini, marginHorizontal: spacing.base, marginBottom: spacing.lg },
  pictures: {
    flexDirection: 'row',
    gap: fullWidth / 60,
    marginStart: spacing.base,
    marginBottom: spacing.md,
  },
  filling: { width: '100%', height: '100%' },
  strip: stripAt(spacing.base),
});
