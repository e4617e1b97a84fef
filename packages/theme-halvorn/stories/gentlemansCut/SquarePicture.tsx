import { useScrollValueY } from '@plovista/app/page/scrollValue';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { useInWindow } from '../useInWindow';

const side = HvnStyleTokens.dimensions.fullWidth;

/** A picture over the full width, a little larger than its frame until some of it is in the window. */
export function SquarePicture({ uri }: { uri: string }) {
  const [isInWindow, frame] = useInWindow(useScrollValueY());
  return (
    <View {...frame} style={styles.frame}>
      <Animated.View style={[styles.filling, zoom, { transform: [{ scale: isInWindow ? 1 : 1.05 }] }]}>
        <UrlImage uri={uri} resizeMode="cover" style={styles.filling} />
      </Animated.View>
    </View>
  );
}

const zoom = { transitionProperty: 'transform', transitionDuration: 500 } as const;

const styles = StyleSheet.create({
  frame: { width: side, height: side, overflow: 'hidden' },
  filling: { width: '100%', height: '100%' },
});
