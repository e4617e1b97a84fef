import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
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

/** Enough of them to fill the way that the strip moves. */
const copies = Array.from({ length: 20 }, (_, copy) => copy);

/** Pictures in one line that moves past without end, 350 points for each of them before it starts again. */
export const EndlessStrip = ({ entries, ...size }: EndlessStripProps) => (
  <View style={styles.frame}>
    <EndlessLine travel={350 * entries.length}>
      {copies.map((copy) => (
        // To a screen reader, each picture is there once.
        <View key={copy} aria-hidden={copy > 0} style={styles.copy}>
          {entries.map((entry, index) => (
            <Entry key={index} {...entry} {...size} isCopy={copy > 0} />
          ))}
        </View>
      ))}
    </EndlessLine>
  </View>
);

interface EntryProps extends StripEntry, Omit<EndlessStripProps, 'entries'> {
  isCopy: boolean;
}

function Entry({ image, onPress, label, widthBy = 3, heightBy = 2, isCopy }: EntryProps) {
  const { width = 0, height = 0 } = image?.meta ?? {};
  const box = { width: width / widthBy, height: height / heightBy };
  const picture = image?.url ? (
    <Image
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
  copy: { flexDirection: 'row', alignItems: 'center', gap: spacing.xl, paddingEnd: spacing.xl },
});
