import { useFilter, useFresh } from '@plovista/core/hooks/drawing';
import { logError } from '@plovista/core/log/developerLog';
import { showFailure, showMessage } from '../../actions/showMessage';
import {
  askOtpService,
  checkAndLogIn,
  isCodeRefused,
  type OtpLoginOptions,
  readCount,
  unreached,
} from './otpService';
import { useOtpState } from './useOtpState';

/** How long a view shows that the code was right. */
const successTime = 500;

function describeRefusal(error: unknown): string {
  const text = typeof error === 'string' ? error : (error as { message?: unknown } | undefined)?.message;
  return typeof text === 'string' && text ? text : 'Unable to verify otp!';
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-otp-login-country-codes': (codes: string[] | undefined) => string[] | undefined;
    'plovista-otp-login-auto-submit-phone': (isOn: boolean) => boolean;
  }
}

/** The login by a code that goes to the shopper's phone. */
export function useOtpLogin(options: OtpLoginOptions) {
  const { handleAction, redirectAction } = options;
  const { state, read, fire, isCorrected, isLeft } = useOtpState('phone');

  return {
    ...state,
    otpDigitCount: useFresh(() => readCount('plovista-otp-digit-count', 4)),
    phoneDigitCount: useFresh(() => readCount('plovista-phone-digit-count', 10)),
    countryCodes: useFilter('plovista-otp-login-country-codes', undefined),
    autoSubmitPhone: useFilter('plovista-otp-login-auto-submit-phone', true),

    /** Takes the number with its country code. Views also give the one without, which nobody needs. */
    async sendCode(phone: string, _localNumber?: string): Promise<void> {
      if (!phone) {
        await showMessage('Please enter valid mobile number', { handleAction });
        return;
      }
      fire('SEND_CODE', phone);
      try {
        const { data, error } = await askOtpService('plovista-send-phone-otp', { phone });
        if (isCorrected(phone)) return;
        if (error) fire('SEND_CODE_ERROR', error);
        else fire('SEND_CODE_SUCCESS', data);
      } catch (error) {
        logError('The code could not be sent', error);
        if (isCorrected(phone)) return;
        fire('SEND_CODE_ERROR', unreached);
        await showFailure({ handleAction });
      }
    },

    async verifyCode(otpCode: string): Promise<void> {
      fire('VERIFY_CODE', otpCode);
      const { phone, otpResponse } = read();
      try {
        const typed = { phone, otpResponse, otpCode, redirectAction };
        const verification = await checkAndLogIn(
          (more) => askOtpService('plovista-verify-phone-otp', { ...typed, ...more }),
          options,
        );
        if (isCodeRefused(verification)) {
          if (isLeft(phone)) return;
          if (verification.nextCode) {
            fire('VERIFY_CODE_UNDECIDED', verification);
            return;
          }
          await showMessage(describeRefusal(verification.error), { handleAction });
          fire('VERIFY_CODE_ERROR', verification.error);
          return;
        }
        const { multipassToken, nextStep, customAction } = verification;
        if (!multipassToken && nextStep === 'custom_action' && customAction) await handleAction(customAction);
        fire('VERIFY_CODE_SUCCESS', verification);
        await new Promise((resolve) => setTimeout(resolve, successTime));
        fire('RESET');
      } catch (error) {
        logError('The code could not be checked', error);
        if (!isLeft(phone)) fire('VERIFY_CODE_UNDECIDED', { error: unreached });
      }
    },

    async resendCode(phone: string): Promise<void> {
      fire('RESEND_CODE');
      const { phone: sentTo } = read();
      try {
        const { data, error } = await askOtpService('plovista-re-send-phone-otp', { phone });
        if (error) fire('RESEND_CODE_ERROR', error);
        else fire('RESEND_CODE_SUCCESS', isCorrected(sentTo) ? read().otpResponse : data);
      } catch (error) {
        logError('The code could not be sent again', error);
        fire('RESEND_CODE_ERROR', unreached);
        await showFailure({ handleAction });
      }
    },

    reset: () => fire('RESET'),
  };
}
