import { StyleSheet, View } from 'react-native';
import Svg, { Ellipse, Path } from 'react-native-svg';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

/** An open box with nothing in it. */
const EmptyBox = () => (
  <Svg width={170} height={170} viewBox="0 0 170 170" fill="none" aria-hidden>
    <Ellipse cx={85} cy={146} rx={56} ry={8} fill={color.exLight} />
    <Path d="M35 70l50 20v54l-50-22z" fill="#E6D6BC" />
    <Path d="M135 70L85 90v54l50-22z" fill="#D9C4A1" />
    <Path d="M35 70l50-18 50 18-50 20z" fill="#B99C6E" />
    <Path d="M35 70L16 84l50 20 19-14zM135 70l19 14-50 20-19-14z" fill="#F0E4CF" />
    <Path
      d="M85 20v14M62 26l5 12M108 26l-5 12"
      stroke={color.textExLight}
      strokeWidth={3}
      strokeLinecap="round"
    />
  </Svg>
);

/** The bag while nothing is in it. */
export const NoCartItems = () => (
  <View style={styles.page}>
    <EmptyBox />
    <HvnText size={18} color="rgba(35, 31, 32, 1)">
      No items
    </HvnText>
  </View>
);

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    gap: spacing.md,
    paddingTop: 50,
    paddingBottom: spacing.xxl,
    backgroundColor: color.white,
  },
});
