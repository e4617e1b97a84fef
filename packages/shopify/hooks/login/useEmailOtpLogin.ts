import { isEmpty } from '@plovista/core/dataSources/values';
import { useFresh } from '@plovista/core/hooks/drawing';
import { logError } from '@plovista/core/log/developerLog';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { showMessage } from '../../actions/showMessage';
import {
  askOtpService,
  checkAndLogIn,
  isCodeRefused,
  loginByPass,
  type OtpLoginOptions,
  readCount,
  unreached,
} from './otpService';
import type { Verification } from './otpState';
import { useOtpState } from './useOtpState';

interface EmailOtpLoginOptions extends OtpLoginOptions {
  /** Goes to the service with each request for a code. */
  initialData?: UnknownRecord;
}

const unsent = 'Unable to send otp';

/** The service's own words, whatever their form. An error that was raised on the way holds nothing for shoppers. */
function describeFailure(error: unknown): string {
  if (typeof error === 'string') return error || unsent;
  return error instanceof Error || isEmpty(error) ? unsent : JSON.stringify(error);
}

/** The login by a code that goes to the shopper's e-mail address. */
export function useEmailOtpLogin({ initialData = {}, ...options }: EmailOtpLoginOptions) {
  const { handleAction, redirectAction } = options;
  const { state, read, fire, isCorrected, isLeft } = useOtpState('email');

  /** The page that the service leads to may stay open for long, so nothing waits for it. */
  const goOn = (action: ActionRecord | undefined): void => {
    if (!action) return;
    handleAction(action).catch((error) => logError('The login could not go on', error));
  };

  return {
    ...state,
    otpDigitCount: useFresh(() => readCount('plovista-email-otp-digit-count', 4)),

    /** The service may know the shopper already, and log them in or lead them on without a code. */
    async sendCode(email: string): Promise<void> {
      if (!email) {
        await showMessage('Please enter a valid email address', { handleAction });
        return;
      }
      const fail = async (error: unknown) => {
        if (isCorrected(email)) return;
        await showMessage(describeFailure(error), { handleAction });
        fire('SEND_CODE_ERROR', error);
      };
      fire('SEND_CODE', email);
      try {
        const request = { email, data: initialData };
        const { data, error } = await askOtpService('plovista-send-email-otp', request);
        if (isCorrected(email)) return;
        const { multipassToken, nextStep, customAction } = (data ?? {}) as Verification;
        if (error) await fail(error);
        else if (multipassToken) await handleAction(loginByPass(multipassToken, options));
        else if (nextStep === 'custom_action') goOn(customAction);
        else fire('SEND_CODE_SUCCESS', data);
      } catch (error) {
        await fail(error);
      }
    },

    async verifyCode(otpCode: string): Promise<void> {
      fire('VERIFY_CODE', otpCode);
      const { email, otpResponse } = read();
      try {
        const typed = { email, otpResponse, otpCode, redirectAction };
        const verification = await checkAndLogIn(
          (more) => askOtpService('plovista-verify-email-otp', { ...typed, ...more }),
          options,
        );
        const { error, multipassToken, nextStep, customAction } = verification;
        if (isCodeRefused(verification)) {
          if (isLeft(email)) return;
          if (verification.nextCode) {
            fire('VERIFY_CODE_UNDECIDED', verification);
            return;
          }
          fire('VERIFY_CODE_ERROR', error);
          const title = isEmpty(error) ? 'Unable to verify otp' : error;
          // The card itself shows what a record has to say.
          if (typeof title === 'string') await showMessage(title, { handleAction });
          return;
        }
        if (!multipassToken && nextStep === 'custom_action') goOn(customAction);
        fire('VERIFY_CODE_SUCCESS', verification);
      } catch (error) {
        logError('The code could not be checked', error);
        if (!isLeft(email)) fire('VERIFY_CODE_UNDECIDED', { error: unreached });
      }
    },

    async resendCode(email: string): Promise<void> {
      const fail = async (error: unknown) => {
        await showMessage(describeFailure(error), { handleAction });
        fire('RESEND_CODE_ERROR', error);
      };
      fire('RESEND_CODE');
      const { email: sentTo } = read();
      try {
        const request = { email, data: initialData };
        const { data, error } = await askOtpService('plovista-re-send-email-otp', request);
        if (error) await fail(error);
        else fire('RESEND_CODE_SUCCESS', isCorrected(sentTo) ? read().otpResponse : data);
      } catch (error) {
        await fail(error);
      }
    },

    reset: () => fire('RESET'),
  };
}
