import type { ActionRecord } from '@plovista/core/types';

type Status = 'idle' | 'loading' | 'success' | 'error';

/** What the service of one-time codes says of a code. */
export interface Verification {
  status?: string;
  /** Why the code was refused: a text, or a record with a `message`. */
  error?: unknown;
  /** What the shop logs the shopper in by. */
  multipassToken?: string;
  /** Where the login goes on; with "custom_action", by the action that comes along. */
  nextStep?: string;
  customAction?: ActionRecord;
  /** What the service answered with another code, which it has sent where it could not tell about this one. */
  nextCode?: unknown;
}

/** Where a login by one-time code stands. Errors stay as the service gave them. */
export interface OtpLoginState {
  /** "send" while the address is typed, "verify" while the code is, then "done" or the service's own next step. */
  currentStep: string;
  phone?: string;
  email?: string;
  sendStatus: Status;
  verifyStatus: Status;
  resendStatus: Status;
  sendErrorMessage?: unknown;
  verifyErrorMessage?: unknown;
  resendErrorMessage?: unknown;
  /** What the service answered with the last code. It gets this back with what the shopper types. */
  otpResponse?: unknown;
  otpCode?: string;
  verifyResponse?: Verification;
  canResend: boolean;
  failedAttemptCount: number;
  resendCount: number;
}

/** What can happen, each with what comes along. */
export interface OtpEvents {
  RESET: undefined;
  SEND_CODE: string;
  SEND_CODE_SUCCESS: unknown;
  SEND_CODE_ERROR: unknown;
  VERIFY_CODE: string;
  VERIFY_CODE_SUCCESS: Verification;
  VERIFY_CODE_ERROR: unknown;
  /** Nobody knows whether the code was right, which costs the shopper no attempt. */
  VERIFY_CODE_UNDECIDED: Verification;
  RESEND_CODE: undefined;
  RESEND_CODE_SUCCESS: unknown;
  RESEND_CODE_ERROR: unknown;
}

type Transitions = {
  [Name in keyof OtpEvents]: (payload: OtpEvents[Name], state: OtpLoginState) => Partial<OtpLoginState>;
};

export const initialOtpState: OtpLoginState = {
  currentStep: 'send',
  sendStatus: 'idle',
  verifyStatus: 'idle',
  resendStatus: 'idle',
  canResend: false,
  failedAttemptCount: 0,
  resendCount: 0,
};

const createTransitions = (address: 'phone' | 'email', onNewCode: Partial<OtpLoginState>): Transitions => ({
  RESET: () => ({
    currentStep: 'send',
    [address]: undefined,
    sendErrorMessage: undefined,
    verifyErrorMessage: undefined,
    resendErrorMessage: undefined,
    resendCount: 0,
    failedAttemptCount: 0,
    ...onNewCode,
  }),
  SEND_CODE: (to) => ({
    currentStep: 'verify',
    sendStatus: 'loading',
    [address]: to,
    sendErrorMessage: undefined,
  }),
  SEND_CODE_SUCCESS: (otpResponse) => ({
    sendStatus: 'success',
    otpResponse,
    canResend: true,
    ...onNewCode,
  }),
  SEND_CODE_ERROR: (sendErrorMessage) => ({ sendStatus: 'error', sendErrorMessage }),
  VERIFY_CODE: (otpCode) => ({ verifyStatus: 'loading', verifyErrorMessage: undefined, otpCode }),
  VERIFY_CODE_SUCCESS: (verifyResponse) => ({
    currentStep: verifyResponse.nextStep || 'done',
    verifyStatus: 'success',
    verifyResponse,
    failedAttemptCount: 0,
  }),
  VERIFY_CODE_ERROR: (verifyErrorMessage, { failedAttemptCount }) => ({
    verifyStatus: 'error',
    verifyErrorMessage,
    failedAttemptCount: failedAttemptCount + 1,
    otpCode: '',
  }),
  VERIFY_CODE_UNDECIDED: ({ error, nextCode }, { otpResponse }) => ({
    verifyStatus: 'error',
    verifyErrorMessage: error,
    otpCode: '',
    otpResponse: nextCode ?? otpResponse,
  }),
  RESEND_CODE: () => ({ resendStatus: 'loading', resendErrorMessage: undefined }),
  RESEND_CODE_SUCCESS: (otpResponse, { resendCount }) => ({
    resendStatus: 'success',
    resendCount: resendCount + 1,
    otpCode: '',
    otpResponse,
  }),
  RESEND_CODE_ERROR: (resendErrorMessage) => ({ resendStatus: 'error', resendErrorMessage }),
});

/** How each event changes the state, for codes that go to a phone and to an e-mail address. */
export const otpTransitions = {
  phone: createTransitions('phone', {}),
  email: createTransitions('email', { otpCode: '' }),
};
