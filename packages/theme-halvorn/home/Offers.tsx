import { useTopBar } from '@plovista/app/header/useTopBar';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { listOf } from '../settings';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

/** For as long as an offer shows. It fades in, stays and fades out, a second each. */
const turnTime = 3000;

const fading = {
  animationName: {
    '0%': { opacity: 0 },
    '33%': { opacity: 1 },
    '67%': { opacity: 1 },
    '100%': { opacity: 0 },
  },
  animationDuration: turnTime,
  animationTimingFunction: 'ease-in-out',
  animationFillMode: 'forwards',
} as const;

/** What the shop offers at the moment, one line after another. This is the app's own bar above the pages, too. */
export function Offers() {
  const { isVisible, setTopBarVisibility } = useTopBar();
  const { top } = useSafeAreaInsets();
  const [turn, setTurn] = useState(0);
  const offers = listOf<{ offer?: string }>('homeOffers') ?? [];
  const hasOffers = offers.length > 0;

  const hideBar = useEffectEvent(() => setTopBarVisibility(false));
  useEffect(() => {
    if (!hasOffers && isVisible) hideBar();
  }, [hasOffers, isVisible]);
  useEffect(() => {
    if (!hasOffers) return;
    const timer = setInterval(() => setTurn((last) => last + 1), turnTime);
    return () => clearInterval(timer);
  }, [hasOffers]);

  if (!hasOffers) return null;
  return (
    <View style={[styles.strip, { paddingTop: top + spacing.small }]}>
      <Animated.View key={turn} style={fading}>
        <HvnText size="small" numberOfLines={1} style={styles.offer}>
          {offers[turn % offers.length]?.offer}
        </HvnText>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { padding: spacing.small, backgroundColor: color.white },
  offer: { textAlign: 'center' },
});
