import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { Touchable } from '@plovista/platform/touchable';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { MeasuringTipsView } from './MeasuringTipsView';
import { SizeChartView } from './SizeChartView';

const { color, spacing } = HvnStyleTokens;

interface SizeGuideProps {
  attributes?: { fit?: string };
  productType?: string;
  onClose(): void;
}

const tabs = ['SIZE GUIDE', 'MEASURING TIPS'];

declare module '@plovista/core/state/pageState' {
  interface PageState {
    /** Of the size guide. */
    selectedTabIndex?: number;
    /** The place of the tip that shows. */
    measuringTipsTable?: number;
  }
}

/** How large a garment is in each size, and how one measures a garment of one's own. */
export function SizeGuide({ attributes: { fit } = {}, productType, onClose }: SizeGuideProps) {
  const translate = useTranslate();
  const pageState = usePageStateApi();
  const selected = usePageState((state) => (state.selectedTabIndex === 1 ? 1 : 0));

  /** Every tab opens with its first tip. */
  const showTab = (index: number) =>
    pageState.getState().setPageState({ measuringTipsTable: 0, selectedTabIndex: index });
  useEffect(() => {
    pageState.getState().setPageState({ measuringTipsTable: 0, selectedTabIndex: 0 });
  }, [pageState]);

  const Tab = selected === 0 ? SizeChartView : MeasuringTipsView;
  return (
    <View style={styles.guide}>
      <View style={styles.title}>
        <HvnText role="heading" face="semiBold" size="md" style={styles.name}>
          {productType ? `${productType} ${translate('Size Guide')}` : 'Size Guide'}
        </HvnText>
        <CloseButton onPress={onClose} size={20} color={color.primaryBlack} />
      </View>
      <View style={styles.divider} />
      <View role="tablist" style={styles.tabs}>
        {tabs.map((tab, index) => (
          <Touchable
            key={tab}
            role="tab"
            aria-selected={index === selected}
            onPress={() => showTab(index)}
            style={[styles.tab, index === selected && { backgroundColor: color.black }]}
          >
            <HvnText face="medium" color={index === selected ? 'white' : 'black'}>
              {tab}
            </HvnText>
          </Touchable>
        ))}
      </View>
      <Tab fit={fit} productType={productType} />
    </View>
  );
}

/** The same as a page of its own. */
export function SizeGuideBlock({ attributes, onAction }: BlockViewProps<{ fit?: string }>) {
  return <SizeGuide attributes={attributes} onClose={() => void onAction?.({ action: 'GO_BACK' })} />;
}

const styles = StyleSheet.create({
  guide: { flex: 1, backgroundColor: color.white },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingStart: spacing.md,
    paddingEnd: spacing.nano,
    paddingVertical: spacing.nano,
  },
  name: { flexShrink: 1 },
  divider: { height: 1, backgroundColor: color.border1 },
  tabs: {
    flexDirection: 'row',
    margin: spacing.md,
    borderWidth: 1,
    borderColor: color.black,
    borderRadius: spacing.small,
    overflow: 'hidden',
  },
  tab: { flex: 1, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
});
