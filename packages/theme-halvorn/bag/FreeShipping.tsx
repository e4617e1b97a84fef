import type { BlockViewProps } from '@plovista/app/types';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { RegularText } from '../ui/RegularText';

const { spacing } = HvnStyleTokens;

const promises = [
  {
    title: 'Free shipping',
    text: 'For purchases within India',
    icon: 'M13 20h18v16H13zM31 26h7l5 5v5H31M19 38.5a2.5 2.5 0 1 0 0-5 2.5 2.5 0 0 0 0 5zM37 38.5a2.5 2.5 0 1 0 0-5 2.5 2.5 0 0 0 0 5z',
  },
  {
    title: 'Worldwide shipping',
    text: '100+ countries shipped',
    icon: 'M27.5 41a13.5 13.5 0 1 0 0-27 13.5 13.5 0 0 0 0 27zM14 27.5h27M27.5 14c8 8 8 19 0 27M27.5 14c-8 8-8 19 0 27',
  },
  {
    title: '100% fit guarantee',
    text: 'Free alterations, exchanges & returns',
    icon: 'M27.5 13l12 4v9c0 8-5 13-12 16-7-3-12-8-12-16v-9zM21.5 27l4.5 4.5 8-8.5',
  },
];

/** What the shop does for everybody who has something in the bag. */
export function FreeShipping({ attributes }: BlockViewProps<{ itemCount?: number }>) {
  if (!(Number(attributes.itemCount) > 0)) return <View />;
  return (
    <View style={styles.panel}>
      {promises.map(({ title, text, icon }) => (
        <View key={title} style={styles.row}>
          <Svg width={55} height={55} viewBox="0 0 55 55" fill="none" aria-hidden>
            <Circle cx={27.5} cy={27.5} r={27} fill="#FFFFFF" />
            <Path d={icon} stroke="#231F20" strokeWidth={1.6} strokeLinejoin="round" strokeLinecap="round" />
          </Svg>
          <View style={styles.texts}>
            <RegularText size="md" color="#231f20">
              {title}
            </RegularText>
            <RegularText color="textLight">{text}</RegularText>
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    gap: spacing.md,
    margin: spacing.md,
    padding: spacing.md,
    borderRadius: 15,
    backgroundColor: '#f3f3f3',
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  texts: { flex: 1, gap: spacing.nano },
});
