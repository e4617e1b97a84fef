import { usePageStateApi } from '@plovista/core/state/pageState';
import { Touchable } from '@plovista/platform/touchable';
import { ScrollView, StyleSheet } from 'react-native';
import Svg, { Path, Rect } from 'react-native-svg';
import { settings } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { SizeChart } from './SizeChart';
import { VisitStore } from './VisitStore';

const { color, spacing } = HvnStyleTokens;

/** The first tab of the size guide. It leads to the second one, where the tips are. */
export function SizeChartView({ productType, fit }: { productType?: string; fit?: string }) {
  const pageState = usePageStateApi();
  const showTips = (tip?: { measuringTipsTable: number }) =>
    pageState.getState().setPageState({ selectedTabIndex: 1, ...tip });
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <SizeChart
        productType={productType}
        fit={fit}
        onMeasure={(measuringTipsTable) => showTips({ measuringTipsTable })}
      />
      <Touchable onPress={() => showTips()} style={styles.link}>
        <TapeIcon />
        <HvnText face="medium" style={styles.linkText}>
          Measuring tips
        </HvnText>
      </Touchable>
      <VisitStore
        contact_us_number={settings.contact_us_number}
        contact_us_whatsapp_url={settings.contact_us_whatsapp_url}
      />
    </ScrollView>
  );
}

const TapeIcon = () => (
  <Svg width={22} height={14} viewBox="0 0 22 14" fill="none" stroke={color.primaryBlack} aria-hidden>
    <Rect x={1} y={1} width={20} height={12} rx={1.5} strokeWidth={1.4} />
    <Path d="M5 1V5M8.3 1V7M11.6 1V5M15 1V7M18 1V5" strokeWidth={1.2} />
  </Svg>
);

const styles = StyleSheet.create({
  content: { paddingHorizontal: spacing.md, paddingBottom: spacing.lg },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: spacing.small,
    minHeight: 44,
    marginVertical: spacing.small,
  },
  linkText: { textDecorationLine: 'underline' },
});
