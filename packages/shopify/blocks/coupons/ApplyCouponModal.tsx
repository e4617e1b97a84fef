/*
 * Draws a full-screen coupon modal whose visibility lives in the page's state: any code that sets
 * applyCouponModalVisible opens it, and closing writes false there. A single useDiscount call
 * serves both halves of the screen, so a typed code and a coupon picked from the list go through
 * the same onApplyCoupon. The code being typed is state of the modal component, handed down to the
 * field together with its setter.
 */
import { useFieldAlign } from '@plovista/app/theme/layoutDirection';
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { noFocusRing } from '@plovista/ui/inputs/noFocusRing';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { styles as scale } from '@plovista/ui/styles';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { useState } from 'react';
import { ActivityIndicator, ScrollView, TextInput, View } from 'react-native';
import { useDiscount } from '../../hooks/cart/useDiscount';
import { ShopifyCouponList } from './ShopifyCouponList';

/**
 * Taken from the hook's return type, so that a change to what useDiscount returns shows up here as
 * a type error.
 */
type Discount = ReturnType<typeof useDiscount>;

/**
 * Goes along with a typed code as the second argument of onApplyCoupon. CouponListItem sends the
 * same page name with the type 'list-item', which tells the two ways of applying apart.
 */
const typed = { referrer: { name: 'coupon-list-page', type: 'text-input', title: 'Apply' } };

/** Fills the screen with the coupons on offer and a field for any other code, while the page's state asks for it. */
export function ApplyCouponModal({ onAction }: BlockViewProps) {
  const { styles, theme } = useStyles(styleSheet);
  // A page that has never set the flag yields undefined, which Boolean turns into a closed modal.
  const isVisible = usePageState((state) => Boolean(state.applyCouponModalVisible));
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  const discount = useDiscount({ onAction });
  // Kept here rather than in CodeField, so the text lasts as long as this component is mounted,
  // even if the field itself is taken down.
  const [code, setCode] = useState('');
  const close = () => setPageStateVar('applyCouponModalVisible', false);
  // The list's keyboardShouldPersistTaps="handled" lets a coupon's button take the first tap while
  // the keyboard is up; by default that tap would only dismiss the keyboard.
  return (
    <AppModal
      isVisible={isVisible}
      onClose={close}
      placement="full"
      label="APPLY COUPON"
      backgroundColor={theme.colors.background}
    >
      <View style={styles.head}>
        <CloseButton testID="close-coupon" color={theme.colors.text} onPress={close} />
        <ThemeText size="md" fontFamily="bold" color={theme.colors.text} accessibilityRole="header">
          APPLY COUPON
        </ThemeText>
      </View>
      <CodeField code={code} setCode={setCode} discount={discount} />
      <ScrollView contentContainerStyle={styles.list} keyboardShouldPersistTaps="handled">
        <ThemeText
          size="md"
          fontFamily="bold"
          color={theme.colors.text}
          accessibilityRole="header"
          style={styles.heading}
        >
          Coupons
        </ThemeText>
        <ShopifyCouponList {...discount} />
      </ScrollView>
    </AppModal>
  );
}

interface CodeFieldProps {
  code: string;
  setCode: (code: string) => void;
  discount: Discount;
}

/**
 * Holds no text of its own: each keystroke goes up through setCode and comes back as code.
 */
function CodeField({ code, setCode, discount }: CodeFieldProps) {
  const { styles, theme } = useStyles(styleSheet);
  const translate = useTranslate();
  const textAlign = useFieldAlign();
  const isApplying = discount.isCouponApplyingLoading;
  // Spaces alone count as empty: '   ' trims to '', which dims the label and disables the button.
  const isEmpty = code.trim() === '';
  const apply = () => {
    // The keyboard's done key calls apply without passing through the button's disabled state, so
    // both conditions are tested again here. The promise is deliberately not awaited; progress
    // shows through isCouponApplyingLoading instead.
    if (!isEmpty && !isApplying) void discount.onApplyCoupon(code, typed);
  };
  return (
    <View style={styles.field}>
      <TextInput
        testID="coupon-input"
        accessibilityLabel={translate('Enter Coupon Code')}
        placeholder={translate('Enter Coupon Code')}
        placeholderTextColor={theme.colors.placeholder}
        value={code}
        onChangeText={setCode}
        onSubmitEditing={apply}
        returnKeyType="done"
        autoCapitalize="characters"
        autoCorrect={false}
        style={[styles.input, { textAlign }]}
      />
      <AppTouchable
        testID="submit-coupon"
        accessibilityLabel={translate('APPLY')}
        aria-busy={isApplying}
        disabled={isEmpty || isApplying}
        onPress={apply}
        style={({ pressed }) => [styles.submit, pressed && styles.pressed]}
      >
        {isApplying ? (
          <ActivityIndicator size="small" color={theme.colors.text} />
        ) : (
          <ThemeText fontFamily="bold" color={theme.colors.text} style={isEmpty && styles.dimmed}>
            APPLY
          </ThemeText>
        )}
      </AppTouchable>
    </View>
  );
}

/**
 * The input takes the width that the button leaves. The button's minimum of 76 by 48 keeps its
 * place when the small spinner replaces the label.
 */
const styleSheet = createStyleSheet(({ colors }) => ({
  head: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 6, paddingVertical: 4 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 16,
    marginBottom: 4,
    borderWidth: 1,
    borderColor: colors.muted,
    borderRadius: 8,
  },
  input: {
    flex: 1,
    minHeight: 48,
    paddingHorizontal: 14,
    fontFamily: scale.fontFamily.regular,
    fontSize: scale.size.base,
    color: colors.text,
    ...noFocusRing,
  },
  submit: { minWidth: 76, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  list: { gap: 18, padding: 16, paddingBottom: 32 },
  heading: { alignSelf: 'flex-start' },
  dimmed: { opacity: 0.4 },
  pressed: { opacity: 0.6 },
}));
