/*
 * Lets the shopper apply a discount code or take the applied one off. useDiscount decides which of
 * the two is on screen: a chip that removes the coupon, or the field with its button. The hook's
 * message stands below either of them.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { BaseText } from '@plovista/app/ui/BaseText';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDiscount } from '../hooks/cart/useDiscount';
import { Button } from './Button';
import { Chip } from './Chip';
import { Field } from './Field';
import { colors } from './look';

/** The discount code of the bag. */
export function CodeField({ onAction }: BlockViewProps) {
  // Lives here and not in the field, so the typed text outlasts the switch to the chip and is
  // there again once the coupon is removed.
  const [code, setCode] = useState('');
  const discount = useDiscount({ onAction });
  // The plain View around the button keeps it to its own width; directly in the row, its flexGrow
  // would make it share the free space with the field.
  return (
    <View style={styles.block}>
      {discount.hasCouponApplied ? (
        <Chip
          label={`Remove ${discount.couponTitleDisplay}`}
          iconName="x"
          isDisabled={discount.isCouponRemovingLoading}
          onPress={() => void discount.onRemoveCoupon(discount.couponTitle)}
        />
      ) : (
        <View style={styles.row}>
          <Field label="Discount code" value={code} onChangeText={setCode} autoCapitalize="characters" />
          <View>
            <Button
              label="Apply"
              isQuiet
              isDisabled={code.trim() === ''}
              isBusy={discount.isCouponApplyingLoading}
              onPress={() => void discount.onApplyCoupon(code)}
            />
          </View>
        </View>
      )}
      {discount.couponMessage !== '' && (
        <BaseText color={colors.clay} accessibilityLiveRegion="polite">
          {discount.couponMessage}
        </BaseText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { alignItems: 'flex-start', gap: 12, padding: 12 },
  row: { flexDirection: 'row', alignItems: 'flex-end', alignSelf: 'stretch', gap: 8 },
});
