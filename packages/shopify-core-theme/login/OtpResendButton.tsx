import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import type { ActionRecord } from '@plovista/core/types';
import type { ButtonProps } from '@plovista/ui/base/button/ButtonView';
import { UiKitButton } from '@plovista/ui/forms/UiKitButton';
import { useResendWait } from '@plovista/ui/otp/useResendWait';

interface ResendAttributes
  extends Pick<ButtonProps, 'status' | 'fontColor' | 'outline' | 'link' | 'loading'> {
  /** The seconds between one code and the next. */
  timerLimit?: number | string;
  /** Sends another code. */
  plovistaAction?: ActionRecord;
}

/** Sends another code, once the shopper has had time to receive the last one. */
export function OtpResendButton({ attributes, onAction, coreDispatch }: BlockViewProps<ResendAttributes>) {
  const { timerLimit, plovistaAction, ...look } = attributes;
  const limit = Number(timerLimit) || 0;
  const { secondsLeft, isOver, startAgain } = useResendWait(limit);
  const [, runAlone] = useSingleRun();
  const translate = useTranslate();

  const showBusy = (value: boolean) => coreDispatch({ type: 'SET_VALUE', name: 'loadingButton', value });
  const resend = async () => {
    showBusy(true);
    try {
      if (plovistaAction) await onAction?.(plovistaAction);
      startAgain();
    } catch (error) {
      logError('A one-time code could not be sent again', error);
    } finally {
      showBusy(false);
    }
  };
  return (
    <UiKitButton
      {...look}
      small
      disabled={!isOver}
      onPress={() => void runAlone(resend)}
      wholeContainerStyle={container}
    >
      {isOver || secondsLeft === limit ? 'Resend OTP ' : `${translate('Resend OTP in')} ${secondsLeft}s`}
    </UiKitButton>
  );
}

const container = { marginTop: 12, backgroundColor: 'transparent' };
