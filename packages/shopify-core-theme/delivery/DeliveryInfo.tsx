/*
 * Turns the answer about a pin code into a truck icon and up to three lines of text: the kind of
 * delivery, the date and whether cash on delivery is possible. It keeps no state and asks for
 * nothing itself. The kind of delivery decides the main colour and whether the payment line is
 * there at all.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import type { Delivery } from './checkPincode';

/**
 * Despite their names, the box, icon and first text take these looks for an undeliverable pin code
 * too.
 */
export interface DeliveryStyles {
  success_container?: StyleProp<ViewStyle>;
  success_icon?: StyleProp<TextStyle>;
  success_text?: StyleProp<TextStyle>;
  success_cod_text?: StyleProp<TextStyle>;
}

/** What the shopper can expect at a pin code. */
export function DeliveryInfo({ delivery, looks }: { delivery: Delivery; looks: DeliveryStyles }) {
  const translate = useTranslate();
  const { deliveryType, deliverybyDate, cod_available } = delivery;
  // The date line does not depend on this: it shows whenever the answer carries a date. The
  // payment line does, as how to pay means nothing where nothing is delivered.
  const isDelivered = deliveryType !== 'Undeliverable';
  const color = isDelivered ? '#1B1B1B' : '#CB4141';
  return (
    <View accessibilityLiveRegion="polite" style={[styles.box, looks.success_container]}>
      <Icon name="truck" size={20} color={color} style={looks.success_icon} />
      <View style={styles.texts}>
        <ThemeText fontFamily="bold" color={color} style={looks.success_text}>
          {deliveryType}
        </ThemeText>
        {deliverybyDate ? (
          <ThemeText size="sm">{`${translate('Delivery by')} ${deliverybyDate}`}</ThemeText>
        ) : null}
        {isDelivered && (
          <ThemeText
            size="sm"
            fontFamily="bold"
            color={cod_available ? '#2FA478' : '#1B1B1B'}
            style={looks.success_cod_text}
          >
            {cod_available ? 'COD Available' : 'COD Not Available'}
          </ThemeText>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flexDirection: 'row', gap: 12, padding: 12, borderRadius: 6, backgroundColor: '#E9EDF1' },
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
});
