/*
 * Switches a section card between two faces: a form for the pin code while there is no answer, and
 * the delivery details once there is one. The hook holds all the state, and this component only
 * wires it to the field, the button and the card. Pressing the card's "Change Pin" drops the
 * answer, which brings the form back with the pin code still in it.
 */
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { Button } from '@plovista/ui/buttons/Button';
import { OutlinedInput } from '@plovista/ui/inputs/OutlinedInput';
import { BlockCard } from '@plovista/ui/rows/BlockCard';
import type { KitViewProps } from '@plovista/ui/types';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { DeliveryInfo, type DeliveryStyles } from './DeliveryInfo';
import { usePinCheck } from './usePinCheck';

/** What a shop lays over the looks of the block. */
interface PinCheckStyles extends DeliveryStyles {
  container?: StyleProp<ViewStyle>;
  input?: StyleProp<TextStyle>;
  button?: StyleProp<ViewStyle>;
}

/**
 * A caller can pass another card, which has to take the same props as the default one.
 */
interface PinCheckProps extends KitViewProps<{ accessButtonColor?: string }> {
  /** The section card that it stands in. */
  Card?: typeof BlockCard;
}

/** Whether the product of the page can be delivered to the shopper's pin code. */
export function PinCheck({ attributes, clientId, onAction, Card = BlockCard }: PinCheckProps) {
  // One object serves both faces: the form reads `input` and `button` from it, and the details
  // read the `success_` entries.
  const looks: PinCheckStyles = attributes.__plovistaCustomStyles ?? {};
  const product = readProduct(attributes.blockItem);
  const { pincode, setPincode, delivery, isLoading, changePin, checkPin } = usePinCheck({
    product,
    onAction,
  });
  // `||` rather than `??`, so that an empty city name also falls back to the pin code. With the
  // city Bengaluru the title is "Delivery to Bengaluru", without one "Delivery to 560001".
  const card = {
    title: delivery ? `Delivery to ${delivery.locationName || pincode}` : 'Check Delivery',
    accessButton: delivery ? 'Change Pin' : '',
    accessButtonColor: attributes.accessButtonColor,
  };
  return (
    <Card clientId={clientId} attributes={card} onPress={changePin}>
      <View style={[styles.content, looks.container]}>
        {delivery ? (
          <DeliveryInfo delivery={delivery} looks={looks} />
        ) : (
          <View style={styles.form}>
            <View style={styles.field}>
              <OutlinedInput
                placeholder="PIN Code"
                keyboardType="number-pad"
                autoComplete="postal-code"
                maxLength={6}
                textInputStyle={looks.input}
                value={pincode}
                onChange={setPincode}
                onSubmitEditing={checkPin}
              />
            </View>
            <Button
              title="Check"
              isLoading={isLoading}
              buttonStyle={[styles.button, looks.button]}
              onPress={checkPin}
            />
          </View>
        )}
      </View>
    </Card>
  );
}

/**
 * The widths of field and button add up to 98%, and `space-between` turns the other 2% into the
 * gap.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: 12, paddingBottom: 12 },
  form: { flexDirection: 'row', justifyContent: 'space-between' },
  field: { width: '70%', height: 44 },
  button: { width: '28%', height: 42 },
});
