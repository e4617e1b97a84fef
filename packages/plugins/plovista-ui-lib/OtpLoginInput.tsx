/*
 * Shows a phone field until a code was sent, and a code field from then on. Both steps hand their
 * values to the page's actions through onAction, and the number stays in state because checking
 * and resending need it again. Sending, checking and resending share one runAlone, so that a
 * second press or a full code does not start another run beside the first. A failed sending
 * rejects and leaves the step as it is, while a failed check is dealt with inside verify.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { withdrawMessage } from '@plovista/app/ui/shortMessage';
import { logError } from '@plovista/core/log/developerLog';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import type { ActionRecord } from '@plovista/core/types';
import { OtpResendButton } from '@plovista/core-theme/login/OtpResendButton';
import { isRecord } from '@plovista/platform/isRecord';
import { messageAction } from '@plovista/shopify/actions/showMessage';
import { PhoneNumberField } from '@plovista/ui/forms/phone/PhoneNumberField';
import { UiKitButton } from '@plovista/ui/forms/UiKitButton';
import { UiKitInput } from '@plovista/ui/forms/UiKitInput';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { useState } from 'react';
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { mayGetCode } from '../mayGetCode';

interface CustomStyles {
  input?: { container?: StyleProp<ViewStyle> };
  button?: StyleProp<ViewStyle>;
}

interface OtpLoginAttributes {
  /** Sends a code to the number that comes along. */
  onSubmitPhoneNumberAction?: ActionRecord;
  /** Checks the code. */
  onVerifyOTPAction?: ActionRecord;
  /** How many digits a code has. */
  otpMaxLength?: number | string;
  enableResendOTP?: boolean;
  buttonWholeContainerStyle?: StyleProp<ViewStyle>;
  __plovistaCustomStyles?: CustomStyles;
}

const noNumber = { phone: '', formatedPhone: '' };
const accent = { button: { backgroundColor: '#ee3d63' } };

/** Takes a phone number, and then the code that went there. Who sends and checks codes is the page's choice. */
export function OtpLoginInput(props: BlockViewProps<OtpLoginAttributes>) {
  const { attributes, onAction } = props;
  const { onSubmitPhoneNumberAction, onVerifyOTPAction, otpMaxLength = 6 } = attributes;
  // Styles of the page replace the accent as a whole. If they bring only an input style, the
  // button loses its accent colour too.
  const { input, button }: CustomStyles = attributes.__plovistaCustomStyles ?? accent;
  // Holds the number as typed and in full, such as "9820012345" and "+919820012345".
  const [number, setNumber] = useState(noNumber);
  const [phoneValid, setPhoneValid] = useState(true);
  const [otpSent, setOtpSent] = useState(false);
  const [otp, setOtp] = useState('');
  const [isLoading, runAlone] = useSingleRun();

  const say = async (title: string) => onAction?.(messageAction(title));

  /** Fails when no code was sent, of which whoever sends codes has told the shopper. */
  const send = async () => {
    Keyboard.dismiss();
    // Both forms are needed: the check below takes the full one, and the page's action gets the
    // two together.
    if (!number.phone || !number.formatedPhone) {
      await say('Enter your mobile number to continue');
      return;
    }
    // Once a code was sent the phone field is gone and the number cannot change, so a resend skips
    // this check.
    if (!otpSent) {
      const isAccepted = await mayGetCode(number.formatedPhone);
      // Also set when the number is accepted, which clears the red border and text of an earlier
      // refusal.
      setPhoneValid(isAccepted);
      if (!isAccepted) {
        await say('Please enter a valid mobile number.');
        return;
      }
    }
    withdrawMessage();
    // The number takes the place of any params that the page gave the action. If the action
    // rejects, the next line is not reached and the phone field stays.
    await onAction?.({ ...onSubmitPhoneNumberAction, params: number });
    setOtpSent(true);
  };
  const verify = async (code: string) => {
    if (!code) {
      await say('Please enter OTP');
      return;
    }
    Keyboard.dismiss();
    withdrawMessage();
    try {
      await onAction?.({ ...onVerifyOTPAction, params: { ...number, otp: code } });
    } catch (error) {
      // An empty field lets the shopper type afresh, and reaching the full length then starts a
      // check again.
      setOtp('');
      // What was thrown need not be an error. Without a text to show, the field is only emptied.
      if (isRecord(error) && typeof error.message === 'string') await say(error.message);
    }
  };
  const enterCode = (code: string) => {
    setOtp(code);
    // The length may come as text: with "4" the fourth digit starts the check. A text without a
    // number gives NaN, which no length equals, so only the Login button checks then. The code is
    // passed along because otp still holds the former text until the next render.
    if (code.length === Number.parseInt(String(otpMaxLength), 10)) void runAlone(() => verify(code));
  };

  if (!otpSent) {
    return (
      <View>
        <PhoneNumberField
          autoFocus
          value={number.phone}
          onChange={(phone, formatedPhone) => setNumber({ phone, formatedPhone })}
          style={[styles.phone, input?.container, !phoneValid && styles.wrong]}
        />
        <ThemeText
          size="sm"
          color={phoneValid ? '#64748B' : '#DC2626'}
          style={styles.help}
          accessibilityLiveRegion="polite"
        >
          {phoneValid
            ? 'Enter your mobile number to get the OTP.'
            : 'Please enter a valid mobile number & try again. '}
        </ThemeText>
        <UiKitButton
          status="dark"
          loading={isLoading}
          onPress={() => void runAlone(send).catch((error) => logError('No one-time code was sent', error))}
          wholeContainerStyle={button}
        >
          Send OTP
        </UiKitButton>
      </View>
    );
  }
  return (
    <View>
      <UiKitInput
        label="Enter OTP"
        leftIcon="key"
        type="number"
        value={otp}
        onChangeText={enterCode}
        caption="Enter OTP sent to your Mobile Number"
        __plovistaCustomStyles={input}
      />
      <UiKitButton
        status="dark"
        loading={isLoading}
        onPress={() => void runAlone(() => verify(otp))}
        wholeContainerStyle={[button, attributes.buttonWholeContainerStyle]}
      >
        Login
      </UiKitButton>
      {attributes.enableResendOTP && (
        <OtpResendButton
          {...props}
          attributes={{
            timerLimit: 60,
            fontColor: '#1B1B1B',
            loading: isLoading,
            plovistaAction: onSubmitPhoneNumberAction,
          }}
          onAction={async () => {
            // This runs in place of the button's own action, so that the number goes along. A
            // failed sending is not caught here but rejects to the button, which can then offer
            // another try without the wait.
            await runAlone(send);
            return undefined;
          }}
        />
      )}
    </View>
  );
}

/**
 * The field lists "wrong" last, so its red border wins over the page's own style.
 */
const styles = StyleSheet.create({
  phone: { height: 50, borderRadius: 4, borderColor: '#4F4F4F' },
  wrong: { borderColor: '#DC2626' },
  help: { marginTop: 8, marginBottom: 16, textAlign: 'auto' },
});
