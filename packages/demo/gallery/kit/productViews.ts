/*
 * Maps names to functions that return the views for product lists and for parts of a product's
 * page. The kit's index spreads this table after the controls, cards and blocks and before the
 * templates, posts and pages. An equal name would thus replace an entry of the former and be
 * replaced by one of the latter.
 */
import type { BlockTable } from '@plovista/core/types';
import { ActionButtons } from '@plovista/uikit/components/product/ActionButtons';
import { CustomizeButtons } from '@plovista/uikit/components/product/CustomizeButtons';
import { ProductVariationBlock } from '@plovista/uikit/components/product/options/ProductVariationBlock';
import { ProductData } from '@plovista/uikit/components/product/ProductData';
import { ProductImage } from '@plovista/uikit/components/product/ProductImage';
import { ProductInfo } from '@plovista/uikit/components/product/ProductInfo';
import { CounterBlock } from '@plovista/uikit/components/product/parts/CounterBlock';
import { ExpandableTextBlock } from '@plovista/uikit/components/product/parts/ExpandableTextBlock';
import { ExtraPaymentInfo } from '@plovista/uikit/components/product/parts/ExtraPaymentInfo';
import { ProductReview } from '@plovista/uikit/components/product/parts/ProductReview';
import { ShopifyReview } from '@plovista/uikit/components/product/parts/ShopifyReview';
import { ZoomableSwiper } from '@plovista/uikit/components/product/ZoomableSwiper';
import { AttributeCard } from '@plovista/uikit/components/productCard/AttributeCard';
import { FloatingCard } from '@plovista/uikit/components/productCard/FloatingCard';
import { ProductGridBlock } from '@plovista/uikit/components/productCard/ProductGridBlock';

/** Products in lists, and the parts of a product's page. */
export const productViews: BlockTable = {
  // A new view needs only its import and an entry here, as the index takes in the whole table.
  ActionButtons: () => ActionButtons,
  AttributeCard: () => AttributeCard,
  CounterBlock: () => CounterBlock,
  CustomizeButtons: () => CustomizeButtons,
  ExpandableTextBlock: () => ExpandableTextBlock,
  ExtraPaymentInfo: () => ExtraPaymentInfo,
  FloatingCard: () => FloatingCard,
  ProductData: () => ProductData,
  // `ProdcutScroller` has no entry beside this one: it takes its products and handlers as props,
  // and `Scrollers` in `templateViews` supplies them.
  ProductGridBlock: () => ProductGridBlock,
  ProductImage: () => ProductImage,
  ProductInfo: () => ProductInfo,
  ProductReview: () => ProductReview,
  ProductVariationBlock: () => ProductVariationBlock,
  ShopifyReview: () => ShopifyReview,
  // The index changes only the key: `demo/kit/ZoomableSwiper` has this same function as its value.
  ZoomableSwiper: () => ZoomableSwiper,
};
