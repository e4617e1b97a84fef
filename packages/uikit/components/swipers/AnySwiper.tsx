import { clickParams } from '@plovista/app/blocks/blockClick';
import { useOrientation } from '@plovista/app/theme/useOrientation';
import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import { entriesOf } from '@plovista/core/template/toList';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import type { KitViewProps } from '@plovista/ui/types';
import { recordOf, type SwiperAttributes, type SwiperEntry } from './entries';
import { Pages } from './Pages';
import { SlideView } from './SlideView';
import { slideHeight } from './slideHeight';

interface AnySwiperAttributes extends SwiperAttributes {
  autoplay?: boolean;
  showsButtons?: boolean;
  hidePagination?: boolean;
  customImageHeight?: number | string;
  activeDotColor?: string;
  __plovista_analytics_parent_id?: string;
  __plovista_analytics_parent_name?: string;
  __plovista_analytics?: { resourceName?: string };
}

type AnySwiperProps = KitViewProps<AnySwiperAttributes>;

/** Banners to leaf through, each with an action of its own, which tell analytics when they are tapped. */
export function AnySwiper(props: AnySwiperProps) {
  const { attributes, clientId } = props;
  const { resizeMode, title, index, autoplay, showsButtons, customImageHeight } = attributes;
  const { fullHeight, fullWidth } = usePvThemeState().dimensions;
  const { screenWidth } = useOrientation();
  const entries = entriesOf(attributes.imageList);
  const heightOf = (entry: SwiperEntry) =>
    slideHeight(recordOf(entry), {
      width: screenWidth,
      isWide: fullHeight / fullWidth < 1.6,
      customImageHeight,
    });

  const slide = (entry: SwiperEntry) => (
    <SlideView
      picture={recordOf(entry)}
      resizeMode={resizeMode}
      hasCaption={Boolean(title)}
      fastImage
      onPress={() => pressSlide(entry, props)}
      height={heightOf(entry)}
    />
  );
  const [only] = entries;
  if (only !== undefined && entries.length === 1) return slide(only);
  return (
    <Pages
      testID={clientId}
      data={entries}
      renderItem={({ item }) => slide(item)}
      index={Number(index ?? 0)}
      autoplay={Boolean(autoplay)}
      hasArrows={Boolean(showsButtons)}
      showPagination={!attributes.hidePagination}
      activeDotColor={attributes.activeDotColor}
      removeClippedSubviews={false}
      // The highest of them fits.
      style={{ height: Math.max(200, ...entries.map(heightOf)) }}
    />
  );
}

function pressSlide(entry: SwiperEntry, { attributes, clientId, onAction, onPress }: AnySwiperProps): void {
  const { uri, id, attributes: own, plovistaAction } = recordOf(entry);
  // A mere address leads nowhere, but its taps are told.
  const action = typeof entry === 'string' ? {} : plovistaAction;
  if (!action || !onAction) {
    onPress?.();
    return;
  }
  const click = clickParams({
    blockType: 'plovista_banner',
    blockId: clientId,
    about: own?.__plovista_analytics,
    hasResource: Boolean(id),
    resourceUrl: uri,
    parent: attributes,
  });
  analytics.track('plovista_block_click', click, {
    blockAttributes: attributes,
    blockClientId: clientId,
    blockAction: action,
    __plovista_analytics_parent_id: attributes.__plovista_analytics_parent_id,
    __plovista_analytics_parent_name: attributes.__plovista_analytics_parent_name,
    resourceName: attributes.__plovista_analytics?.resourceName,
  });
  emitEvent('bannerClick', { action, bannerName: action.title });
  void onAction(action);
}
