import { CachedPicture } from '@plovista/app/images/CachedPicture';
import sumBy from 'lodash/sumBy';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Media } from '../settings';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { EndlessLine } from '../ui/EndlessLine';
import { GuardedTouchable } from '../ui/GuardedTouchable';

const { spacing } = HvnStyleTokens;

export interface StripEntry {
  image?: Media;
  /** An entry without it can't be pressed. */
  onPress?: () => void;
  /** Where a press leads, for screen readers. */
  label?: string;
}

interface EndlessStripProps {
  entries: StripEntry[];
  /** Each picture's own width and height divided by these give its box. */
  widthBy?: number;
  heightBy?: number;
}

const gap = spacing.xl;

/** Where the shop has not told how large its pictures are. */
const mostCopies = 20;

/** Pictures in one line that moves past without end, 350 points for each of them before it starts again. */
export function EndlessStrip({ entries, widthBy = 3, heightBy = 2 }: EndlessStripProps) {
  const { width: windowWidth } = useWindowDimensions();
  const travel = 350 * entries.length;
  const boxes = entries.map(({ image: { meta } = {} }) => ({
    width: (meta?.width ?? 0) / widthBy,
    height: (meta?.height ?? 0) / heightBy,
  }));
  const length = sumBy(boxes, ({ width }) => width + gap);
  const copies = Math.min(mostCopies, Math.ceil((travel + windowWidth) / length));
  return (
    <View style={styles.frame}>
      <EndlessLine travel={travel}>
        {Array.from({ length: copies }, (_, copy) => (
          // To a screen reader, each picture is there once.
          <View key={copy} aria-hidden={copy > 0} style={styles.copy}>
            {entries.map((entry, index) => (
              <Entry key={index} {...entry} box={boxes[index]} isCopy={copy > 0} />
            ))}
          </View>
        ))}
      </EndlessLine>
    </View>
  );
}

interface EntryProps extends StripEntry {
  box?: { width: number; height: number };
  isCopy: boolean;
}

function Entry({ image, onPress, label, box, isCopy }: EntryProps) {
  const picture = image?.url ? (
    <CachedPicture
      source={{ uri: image.url }}
      accessibilityLabel=""
      contentFit="contain"
      cachePolicy="memory-disk"
      style={box}
    />
  ) : (
    <View style={box} />
  );
  if (!onPress) return picture;
  return (
    <GuardedTouchable onPress={onPress} activeOpacity={0.8} aria-label={label} tabIndex={isCopy ? -1 : 0}>
      {picture}
    </GuardedTouchable>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  copy: { flexDirection: 'row', alignItems: 'center', gap, paddingEnd: gap },
});
