import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

/** The sign of the programme for members: its name below a bow tie. */
export const OutfitMark = () => (
  <View style={styles.mark}>
    <Svg width={72} height={32} viewBox="0 0 72 32" fill="none" aria-hidden>
      <Path
        d="M31 13C24 7 13 3 6 4c-3 1-3 23 0 24 7 1 18-3 25-9M41 13c7-6 18-10 25-9 3 1 3 23 0 24-7 1-18-3-25-9M31 12c0-2 10-2 10 0v8c0 2-10 2-10 0zM30 15l-14-3M30 17l-13 4M42 15l14-3M42 17l13 4"
        stroke={color.textOrange}
        strokeWidth={1.6}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
    <HvnText face="medium" size="md" style={styles.name}>
      THE OUTFIT
    </HvnText>
  </View>
);

const styles = StyleSheet.create({
  mark: { alignItems: 'center', gap: spacing.nano },
  name: { letterSpacing: 6, marginEnd: -6 },
});
