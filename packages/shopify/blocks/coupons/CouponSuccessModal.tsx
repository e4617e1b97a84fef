/*
 * Shows a dialog that names the applied coupon and offers two ways out, a cross and a YAY! button,
 * which both call closeModal. The parent owns showModel, so the dialog goes only when the parent
 * turns that flag off. onCancelCoupon hangs on no button: the cleanup of an effect calls it when
 * the shown state ends, whichever way that happens.
 */
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { CouponIcon } from './couponIcons';

interface CouponSuccessModalProps {
  showModel: boolean;
  /**
   * Only a request to close; nothing in here hides the dialog by itself.
   */
  closeModal: () => void;
  /** Called when the dialog has gone. */
  onCancelCoupon?: () => void;
  couponTitle: string;
  /**
   * Preferred over couponTitle; when it is empty, couponTitle is shown.
   */
  couponTitleDisplay: string;
}

/** Celebrates a coupon that the bag has taken. */
export function CouponSuccessModal({
  showModel,
  closeModal,
  onCancelCoupon,
  couponTitle,
  couponTitleDisplay,
}: CouponSuccessModalProps) {
  const { styles, theme } = useStyles(styleSheet);
  const translate = useTranslate();
  const { colors } = theme;
  // Reads the newest onCancelCoupon at the moment it is called. Were the callback a dependency of
  // the effect instead, a parent passing a new function on each render would trigger the cleanup
  // while the dialog is still open.
  const onHidden = useEffectEvent(() => onCancelCoupon?.());
  // Going from false to true only stores the cleanup; going back to false runs it once. Unmounting
  // while shown runs it too, whereas a dialog that was never shown reports nothing.
  useEffect(() => (showModel ? () => onHidden() : undefined), [showModel]);

  return (
    <AppModal isVisible={showModel} onClose={closeModal} label="Woohoo! Your coupon is successfully applied">
      <View style={styles.card}>
        <AppTouchable
          testID="coupon-success-close-icon"
          accessibilityLabel={translate('Close')}
          onPress={closeModal}
          style={({ pressed }) => [styles.close, pressed && styles.pressed]}
        >
          <View style={styles.disc}>
            <Icon name="x" size={20} color={colors.lightText} />
          </View>
        </AppTouchable>
        <View style={styles.head}>
          <CouponIcon color={colors.success} />
          <ThemeText
            size="md"
            fontFamily="medium"
            color={colors.text}
            testId="coupon-success-subtitle"
            style={styles.code}
          >
            {couponTitleDisplay || couponTitle}
          </ThemeText>
        </View>
        <ThemeText
          size="lg"
          fontFamily="bold"
          color={colors.text}
          testId="coupon-success-message"
          style={styles.message}
        >
          Woohoo! Your coupon is successfully applied
        </ThemeText>
        <AppTouchable
          testID="coupon-success-ok-button"
          onPress={closeModal}
          style={({ pressed }) => [styles.thanks, pressed && styles.pressed]}
        >
          <ThemeText size="md" fontFamily="bold" color={colors.success}>
            YAY!
          </ThemeText>
        </AppTouchable>
      </View>
    </AppModal>
  );
}

/**
 * The cross has a touch area of 44 around a visible disc of 32. It reaches 4 + 44 = 48 in from the
 * card's edge, while the title starts at 24 of padding plus 32 of margin = 56, so a long title
 * wraps without running under it.
 */
const styleSheet = createStyleSheet(({ colors }) => ({
  card: { alignItems: 'center', padding: 24, borderRadius: 16, backgroundColor: colors.background },
  close: {
    position: 'absolute',
    top: 4,
    end: 4,
    zIndex: 1,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disc: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: colors.lightBackground,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, marginHorizontal: 32 },
  code: { flexShrink: 1 },
  message: { marginTop: 20, textAlign: 'center' },
  thanks: { minWidth: 88, minHeight: 44, marginTop: 12, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
}));
