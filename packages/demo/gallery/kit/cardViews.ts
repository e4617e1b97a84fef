/*
 * Maps names to functions that return the views for cards, list rows, notices and swipers. Each
 * function hands back the component itself, not an element, so its props come from whoever renders
 * it. The kit's index merges this table with the others and puts "demo/kit/" before each name:
 * `Card` becomes `demo/kit/Card`.
 */
import type { BlockTable } from '@plovista/core/types';
import { Card } from '@plovista/uikit/components/cards/Card';
import { CartCard } from '@plovista/uikit/components/cards/CartCard';
import { Accordion } from '@plovista/uikit/components/lists/Accordion';
import { BottomSheet } from '@plovista/uikit/components/lists/BottomSheet';
import { DropDown } from '@plovista/uikit/components/lists/DropDown';
import { GridItem } from '@plovista/uikit/components/lists/GridItem';
import { NotificationWidget } from '@plovista/uikit/components/lists/NotificationWidget';
import { ProductListBlock } from '@plovista/uikit/components/lists/ProductListBlock';
import { NoticeBanner } from '@plovista/uikit/components/notices/NoticeBanner';
import { TextNotice } from '@plovista/uikit/components/notices/TextNotice';
import { AnySwiper } from '@plovista/uikit/components/swipers/AnySwiper';
import { ImageSwiper } from '@plovista/uikit/components/swipers/ImageSwiper';
import { BoxedSwiper } from './BoxedSwiper';
import { PlainRows } from './PlainRows';
import { Sections } from './Sections';

/** Cards, rows of lists, notices and swipers. */
export const cardViews: BlockTable = {
  Accordion: () => Accordion,
  AnySwiper: () => AnySwiper,
  BottomSheet: () => BottomSheet,
  Card: () => Card,
  CartCard: () => CartCard,
  DropDown: () => DropDown,
  GridItem: () => GridItem,
  ImageSwiper: () => ImageSwiper,
  // The one name here that differs from its component: the wrapper gives `NewSwiper` a box 260
  // high to fill.
  NewSwiper: () => BoxedSwiper,
  NoticeBanner: () => NoticeBanner,
  NotificationWidget: () => NotificationWidget,
  PlainRows: () => PlainRows,
  ProductListBlock: () => ProductListBlock,
  // Stands in for an entry of `BlockCard`, which takes its content as children and not through
  // attributes.
  Sections: () => Sections,
  TextNotice: () => TextNotice,
};
