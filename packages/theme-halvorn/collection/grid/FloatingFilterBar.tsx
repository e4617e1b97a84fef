/*
 * Pins the filter and sort bar to the bottom of the screen, over the list, and slides it out of
 * the way while the list is dragged. The bar itself is another block, which gets this block's
 * attributes on top of a few defaults, and the filters that came with the products. It stays
 * mounted while away, so it keeps its state.
 */
import { useScreenFoot } from '@plovista/app/page/screenFoot';
import type { BlockViewProps } from '@plovista/app/types';
import type { FilterGroup } from '@plovista/shopify/hooks/filters/types';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { settings } from '../../settings';

interface FloatingFilterBarProps
  extends Pick<BlockViewProps, 'attributes' | 'innerBlocks' | 'BlockItemRender' | 'BlocksView' | 'onAction'> {
  /** Out of the way while the shopper drags the list. */
  isAway: boolean;
  /** What came with the products. */
  filters?: FilterGroup[] | null;
}

/** The bar that filters and sorts, in front of the list. */
export function FloatingFilterBar(props: FloatingFilterBarProps) {
  const { attributes, innerBlocks, isAway, filters, BlockItemRender, BlocksView, onAction } = props;
  // A missing or non-numeric setting gives 0, and the bar then jumps instead of sliding.
  const duration = Number(settings.collection_categories_filter_scroll_duration) || 0;
  // The rest is spread after the defaults, so a block that sets `show_sort` to false overrides the
  // true below. Only these own keys are listed as excluded from parsing.
  const { blockItem, __plovistaCustomStyles, ...own } = attributes;
  // Both views are 'box-none', so a touch beside the bar's controls reaches the list behind. Away
  // means 100 points further down.
  return (
    <View {...useScreenFoot()} pointerEvents="box-none" style={styles.place}>
      <Animated.View
        pointerEvents="box-none"
        style={{
          transform: [{ translateY: isAway ? 100 : 0 }],
          transitionProperty: 'transform',
          transitionDuration: duration,
          transitionTimingFunction: 'ease-out',
        }}
      >
        <BlockItemRender
          block={{
            name: 'plovista/shopify-collection-filter',
            clientId: 'product-list',
            isValid: true,
            innerBlocks,
            // The bar asks for what a list can be filtered by itself.
            attributes: {
              viewSingle: true,
              show_filter: true,
              show_sort: true,
              ...own,
              ___excludeParsing: Object.keys(own),
            },
          }}
          blockData={filters}
          BlocksView={BlocksView}
          onAction={onAction}
        />
      </Animated.View>
    </View>
  );
}

/**
 * Absolute, so the list keeps its full height and runs on behind the bar.
 */
const styles = StyleSheet.create({ place: { position: 'absolute', start: 0, end: 0, bottom: 0 } });
