/*
 * Binds the names that pages use for blocks to the components that draw them, and hands the whole
 * table to the registry in one call. Each entry is a function that returns its component. The
 * components are imported statically, so these functions do not delay the loading of their
 * modules. The names are what stored pages refer to, so a renamed key leaves such blocks without
 * this view. Similar names differ: 'plovista/slot' draws nothing, while 'plovista/slot-block'
 * draws what a filter supplies.
 */
import { blocks } from '@plovista/core/registries/blocks';
import type { BlockTable } from '@plovista/core/types';
import { CoreMenuBlock, SampleMenuItem } from './containers/CoreMenuBlock';
import { LayoutBlock } from './containers/LayoutBlock';
import { MenuBlock } from './containers/MenuBlock';
import { RepeatItemBlock } from './containers/RepeatItemBlock';
import { RowBlock } from './containers/RowBlock';
import { ScheduleBlock } from './containers/ScheduleBlock';
import { SlotFilterBlock } from './containers/SlotFilterBlock';
import { ErrorBlock } from './ErrorBlock';
import { HeadingBlock } from './HeadingBlock';
import { BottomTabsHandler, HeaderIconHandler, PageBreakBlock, SlotBlock, TopBarHandler } from './handlers';
import { PlovistaVideoBlock } from './PlovistaVideoBlock';
import { SalPlayBlock } from './playground/SalPlayBlock';
import { RemoteBlock, RemoteBundleBlock } from './remoteBlocks';
import { PlovistaRemoteImageBlock, PlovistaRemoteTouchableImage } from './remoteImageBlocks';
import { SliderBlock } from './slider/SliderBlock';
import { BannerBlock } from './tiles/BannerBlock';
import { GridBlock } from './tiles/GridBlock';
import { GridItemBlock } from './tiles/GridItemBlock';
import { ImageScrollerBlock, ImageScrollerItemBlock } from './tiles/ImageScrollerBlock';

/** The platform's own block types. Whoever registers one of these names later replaces its view. */
const coreBlocks: BlockTable = {
  'plovista/slot': () => SlotBlock,
  'plovista/remoteImage': () => PlovistaRemoteImageBlock,
  'plovista/remoteTouchableImage': () => PlovistaRemoteTouchableImage,
  'plovista/core-menu': () => CoreMenuBlock,
  'plovista/error-block': () => ErrorBlock,
  'plovista/sample-core-menu': () => SampleMenuItem,
  'plovista/row': () => RowBlock,
  'plovista/heading': () => HeadingBlock,
  'plovista/sal-play': () => SalPlayBlock,
  'plovista/remote-bundle-block': () => RemoteBundleBlock,
  'plovista/slot-block': () => SlotFilterBlock,
  'plovista/video': () => PlovistaVideoBlock,
  'plovista/grid': () => GridBlock,
  'plovista/grid-item': () => GridItemBlock,
  'plovista/banner': () => BannerBlock,
  'plovista/slider': () => SliderBlock,
  'plovista/repeat-item': () => RepeatItemBlock,
  'plovista/imagescroller': () => ImageScrollerBlock,
  'plovista/imagescroller-item': () => ImageScrollerItemBlock,
  'plovista/menu': () => MenuBlock,
  'plovista/schedule-block': () => ScheduleBlock,
  'plovista/layout-block': () => LayoutBlock,
  'remote-blocks/block': () => RemoteBlock,
  'plovista/header-icon-handler': () => HeaderIconHandler,
  'plovista/bottom-tabs-handler': () => BottomTabsHandler,
  'plovista/top-bar-handler': () => TopBarHandler,
  'plovista/page-break': () => PageBreakBlock,
};

/**
 * Importing the module registers nothing; this call does. It has to come before code that means to
 * replace one of these views, or the core view would be the later one and win. The tests call it
 * once, then sync the block store, and only then draw.
 */
export function registerCoreBlocks(): void {
  blocks.registerBlocks(coreBlocks);
}
