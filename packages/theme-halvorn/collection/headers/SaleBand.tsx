/*
 * Draws an orange band with a moving strip of words between two fixed lines, for a collection
 * whose template is "sale". The length of travel and the width of a word are set once as the
 * module loads, while the number of words follows the window.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { EndlessLine } from '../../ui/EndlessLine';
import { HvnText } from '../../ui/HvnText';
import { collectionTemplate } from '../collectionTemplate';

const { color, getFontSize, spacing } = HvnStyleTokens;

/** Announces a sale above the collection that has it. */
export const SaleBand = ({ attributes: { blockItem } }: BlockViewProps) =>
  collectionTemplate(blockItem) === 'sale' ? (
    <View style={styles.band}>
      <Line>OVER 200 STYLES</Line>
      <Ticker />
      <Line>UPTO 50% OFF ON ALL CATEGORIES</Line>
    </View>
  ) : null;

const Line = ({ children }: { children: string }) => (
  <HvnText face="medium" color="white" style={styles.line}>
    {children}
  </HvnText>
);

/** How far the strip moves until it starts again, which nobody sees as it holds the same word again and again. */
const travel = getFontSize(2100);
/**
 * The travel has to be a whole number of words, here 15. Then each word stands exactly where
 * another one stood when the strip starts again; any remainder would show as a jump.
 */
const wordWidth = travel / 15;

/**
 * Letters ignore the system's font scale because the box around each word has a fixed width.
 */
function Ticker() {
  const { width } = useWindowDimensions();
  // Words must still fill the window at the far end of the travel. With a travel of 2100 and a
  // window of 390, a word is 140 wide and 2490 / 140 rounds up to 18 words.
  const words = Math.ceil((travel + width) / wordWidth);
  return (
    <View aria-hidden>
      <EndlessLine travel={travel}>
        {Array.from({ length: words }, (_, index) => (
          <View key={index} style={styles.word}>
            <HvnText face="medium" size={44} color="white" allowFontScaling={false}>
              SALE
            </HvnText>
            <View style={styles.divider} />
          </View>
        ))}
      </EndlessLine>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    gap: spacing.small,
    overflow: 'hidden',
    paddingVertical: spacing.md,
    backgroundColor: color.darkOrange,
  },
  line: { textAlign: 'center' },
  word: { width: wordWidth, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
  divider: { width: 1, height: 44, backgroundColor: color.white, transform: [{ rotate: '27deg' }] },
});
