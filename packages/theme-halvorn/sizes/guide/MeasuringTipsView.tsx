import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { Touchable } from '@plovista/platform/touchable';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { choiceState } from '@plovista/ui/selection/choiceState';
import { ScrollView, StyleSheet, View } from 'react-native';
import { settings } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { chooseTips } from './measuringTips';
import { VisitStore } from './VisitStore';

const { color, spacing } = HvnStyleTokens;

/** The second tab of the size guide: how each measure of the garment is taken. */
export function MeasuringTipsView({ productType, fit }: { productType?: string; fit?: string }) {
  const pageState = usePageStateApi();
  const chosen = usePageState((state) => Number(state.measuringTipsTable) || 0);
  const tips = chooseTips(productType, fit);
  const tip = tips[chosen];
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.labels}>
        {tips.map(({ label }, index) => (
          <Touchable
            key={label}
            {...choiceState(index === chosen)}
            onPress={() => pageState.getState().setPageStateVar('measuringTipsTable', index)}
            style={styles.label}
          >
            <HvnText
              size="md"
              color={index === chosen ? 'pagination2' : 'textLightGray'}
              style={styles.labelText}
            >
              {label}
            </HvnText>
          </Touchable>
        ))}
      </ScrollView>
      {tip && (
        <>
          <View style={styles.frame}>
            <UrlImage uri={tip.image} resizeMode="stretch" style={styles.picture} />
          </View>
          <HvnText style={styles.description}>{tip.description}</HvnText>
        </>
      )}
      <View style={styles.divider} />
      <VisitStore
        contact_us_number={settings.contact_us_number}
        contact_us_whatsapp_url={settings.contact_us_whatsapp_url}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: spacing.md, paddingBottom: spacing.lg },
  labels: { gap: spacing.lg },
  label: { minHeight: 44, justifyContent: 'center' },
  labelText: { letterSpacing: 0.5 },
  frame: { marginTop: spacing.small, borderRadius: spacing.md, overflow: 'hidden' },
  picture: { width: '100%', height: 350 },
  description: { lineHeight: 21, marginVertical: spacing.md },
  divider: { height: 1, backgroundColor: color.border1 },
});
