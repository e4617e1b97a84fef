/*
 * Maps the names of article views to functions that return them, for the kit's index to merge and
 * prefix.
 */
import type { BlockTable } from '@plovista/core/types';
import { FeatureCard } from '@plovista/uikit/components/cards/FeatureCard';
import { CarouselBlock } from '@plovista/uikit/components/posts/CarouselBlock';
import { ListBlock } from '@plovista/uikit/components/posts/ListBlock';
import { PostDetail } from '@plovista/uikit/components/posts/PostDetail';
import { PostHeader } from '@plovista/uikit/components/posts/PostHeader';
import { ScrollBlock } from '@plovista/uikit/components/posts/ScrollBlock';
import { Tiles } from './Tiles';

/** Articles, and the lists that lead to them. */
export const postViews: BlockTable = {
  CarouselBlock: () => CarouselBlock,
  FeatureCard: () => FeatureCard,
  ListBlock: () => ListBlock,
  PostDetail: () => PostDetail,
  PostHeader: () => PostHeader,
  ScrollBlock: () => ScrollBlock,
  // Shows `PostSlider` and two tile templates, which need an article in `data`; the wrapper builds
  // it, since attributes alone would not supply it.
  Tiles: () => Tiles,
};
