import { useViewableItems } from '@plovista/app/page/useViewableItems';
import { useIsInSwipe, useSwipeNavigationActions } from '@plovista/app/swipe/swipeStore';
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { isRecent } from '@plovista/platform/isRecent';
import { readProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { GoogleAnalytics } from '../../analytics/GoogleAnalytics';
import { GUARD_TIME, GuardedTouchable } from '../../ui/GuardedTouchable';
import { mediaClientId } from './mediaClientId';
import { usePicturesReachMiddle } from './picturesReach';

/** Guards all arrows together: the next page has its own, under the same finger. */
let lastMove = 0;

type Props = Pick<BlockViewProps<{ blockItem?: unknown }>, 'attributes'>;

/** Arrows over a product's pictures that lead to its neighbours, if it was opened among others. */
export const ProductSwipeArrows = (props: Props) => (useIsInSwipe() ? <Arrows {...props} /> : null);

/** They take the place of flings, which would get in the way of swiping through the pictures. */
function Arrows({ attributes }: Props) {
  const translate = useTranslate();
  const { height } = useWindowDimensions();
  const swipe = useSwipeNavigationActions();
  const [isInView, setInView] = useState(false);
  // With the last strip of the pictures still in sight, they would lie over what stands below.
  const isShown = usePicturesReachMiddle() && isInView;
  useViewableItems({ clientId: mediaClientId, enabled: true, visibilityListener: setInView });
  const product = readProductRecord(attributes.blockItem);
  const stopFlings = useEffectEvent(() => swipe.setSwipeStatus(false));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each product's page sees to it
  useEffect(() => stopFlings(), [product?.id]);

  const go = (move: () => void, name: string) => () => {
    if (isRecent(lastMove, GUARD_TIME)) return;
    lastMove = Date.now();
    move();
    void GoogleAnalytics('product_slide', { product_navigation: name, product_name: product?.title });
  };
  return (
    <View style={[styles.line, { top: -(height / 2 + 100) }]} pointerEvents="box-none">
      {isShown && swipe.hasPreviousPage ? (
        <GuardedTouchable
          accessibilityLabel={translate('Previous product')}
          onPress={go(swipe.loadPrevious, 'left arrow')}
          guardTime={0}
          style={styles.arrow}
        >
          <ArrowTab />
        </GuardedTouchable>
      ) : (
        <View />
      )}
      {isShown && swipe.hasNextPage && (
        <GuardedTouchable
          accessibilityLabel={translate('Next product')}
          onPress={go(swipe.loadNext, 'right arrow')}
          guardTime={0}
          style={[styles.arrow, styles.mirrored]}
        >
          <ArrowTab />
        </GuardedTouchable>
      )}
    </View>
  );
}

/** Bulges out of the left edge of the screen, and points there. */
const ArrowTab = () => (
  <Svg width={60} height={150} viewBox="0 0 60 150" aria-hidden>
    <Path d="M0 5C0 40 34 42 34 75S0 110 0 145Z" fill="#FFFFFF" fillOpacity={0.85} />
    {/* Seen where it lies on white. */}
    <Path d="M0 5C0 40 34 42 34 75S0 110 0 145" fill="none" stroke="#C4C4C4" />
    <Path d="M17 68L10 75L17 82" fill="none" stroke="#151515" strokeWidth={1.8} strokeLinecap="round" />
  </Svg>
);

const styles = StyleSheet.create({
  line: {
    position: 'absolute',
    start: 0,
    end: 0,
    height: 200,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  arrow: { width: 60, height: 150 },
  mirrored: { transform: [{ scaleX: -1 }] },
});
