/*
 * Fetches a merchant's settings, has planFor work out the four payments for a price, and draws the
 * line that states the amount. Where there is no merchant, no settings or no plan, it draws
 * nothing, so a caller needs no check of its own. Pressing the logo opens SezzleSheet, which gets
 * its interval from the same plan as the amount.
 */
import { Icon } from '@plovista/app/ui/Icon';
import { logError } from '@plovista/core/log/developerLog';
import { serviceUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import { isRecord } from '@plovista/platform/isRecord';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { type LogoTheme, SezzleLogo } from './SezzleLogo';
import { SezzleSheet } from './SezzleSheet';
import { planFor, type SezzleConfig } from './sezzlePlan';

export interface SezzleWidgetProps {
  totalPrice?: number | string;
  /** By which the service knows the shop. */
  merchant_uuid?: string;
  /**
   * This goes on the outermost view, while textStyle goes on the sentence and the promotion but
   * not on the logo.
   */
  containerStyle?: StyleProp<ViewStyle>;
  logoTheme?: LogoTheme;
  textStyle?: StyleProp<TextStyle>;
}

/**
 * Turns a failure into null instead of rejecting. To useQuery that is an ordinary result, so a
 * failed request sets off none of its retries and the widget just stays away.
 */
async function loadConfig(merchant: string): Promise<SezzleConfig | null> {
  try {
    // Encoded because the id becomes one segment of the path; a slash in it would otherwise change
    // the route.
    const url = `${serviceUrl('sezzle')}/v2/config/${encodeURIComponent(merchant)}`;
    const { data } = await http.get(url, { timeout: 20_000 });
    // An answer that is no object, such as an error text, counts as no settings. The fields
    // themselves are not checked here.
    return isRecord(data) ? data : null;
  } catch (error) {
    logError('Sezzle has not said how it splits prices', error);
    return null;
  }
}

/** Says what each of four payments comes to. The name of the service leads to how it works. */
export function SezzleWidget({
  totalPrice,
  merchant_uuid = '',
  containerStyle,
  logoTheme,
  textStyle,
}: SezzleWidgetProps) {
  const [isOpen, setOpen] = useState(false);
  // The id is part of the key, so each merchant's settings are cached apart. Without an id the
  // query stays disabled and config undefined.
  const { data: config } = useQuery({
    queryKey: ['sezzle-in', merchant_uuid],
    queryFn: () => loadConfig(merchant_uuid),
    enabled: merchant_uuid !== '',
  });
  // A price may come as text: "999" gives 249.75 under default settings. A missing price becomes
  // NaN, which fails planFor's comparisons and so yields no plan.
  const plan = config && planFor(Number(totalPrice), config);
  if (!plan) return null;
  return (
    <View style={containerStyle}>
      <View style={styles.line}>
        <ThemeText style={textStyle}>or 4 interest-free payments of</ThemeText>
        <ThemeText fontFamily="bold" style={textStyle}>{` ₹${plan.amount} `}</ThemeText>
        <ThemeText style={textStyle}>with</ThemeText>
        <AppTouchable
          accessibilityLabel="Sezzle"
          hitSlop={hitArea(20)}
          onPress={() => setOpen(true)}
          style={styles.logo}
        >
          <SezzleLogo theme={logoTheme} />
          <Icon name="info" size={14} color="#4F4F4F" />
        </AppTouchable>
      </View>
      {plan.promotion ? (
        <ThemeText size="sm" style={[styles.promotion, textStyle]}>
          {plan.promotion}
        </ThemeText>
      ) : null}
      <SezzleSheet isVisible={isOpen} onClose={() => setOpen(false)} days={plan.days} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  logo: { flexDirection: 'row', alignItems: 'center', gap: 4, marginStart: 4 },
  promotion: { fontStyle: 'italic' },
});
