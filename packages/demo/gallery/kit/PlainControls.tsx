/*
 * Shows inputs and checkout buttons with fixed props. Only the pincode is held in state; the
 * password merely starts from a default value.
 */
import { CheckoutButton } from '@plovista/uikit/components/cart/CheckoutButton';
import { Input } from '@plovista/uikit/components/fields/Input';
import { useState } from 'react';
import { View } from 'react-native';

/**
 * Spread into two of the buttons, so both show the same sums. The third gives a total of its own
 * and no subtotal.
 */
const amounts = { totalPrice: '₹ 2,490', subtotalAmount: '₹ 3,490', showSubTotalAmount: true };

/**
 * Resolves after 1.5 seconds, so the first button's `onPress` returns a promise that stays pending
 * for that long.
 */
const wait = () => new Promise((resolve) => setTimeout(resolve, 1500));

/** Those that are no blocks: their owner keeps what they show. */
export function PlainControls() {
  const [code, setCode] = useState('');
  return (
    <View>
      <View style={{ paddingHorizontal: 16 }}>
        <Input label="Pincode" type="number" leftIcon="map-pin" value={code} onChangeText={setCode} />
        <Input label="Password" type="password" defaultValue="kettle" status="danger" caption="Too short" />
        <Input label="Not to be changed" value="H-20417" editable={false} />
      </View>
      <CheckoutButton onPress={wait} {...amounts} />
      <CheckoutButton type="type-2" itemCount={3} {...amounts} />
      <CheckoutButton type="type-2" itemCount={1} totalPrice="₹ 3,490" viewCartText="Have it made" />
    </View>
  );
}
