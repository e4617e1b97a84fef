import type { OnAction } from '@plovista/app/types';
import { withdrawMessage } from '@plovista/app/ui/shortMessage';
import { applyFilters } from '@plovista/core/hooks/bus';
import type { FilterName, Filters } from '@plovista/core/hooks/points';
import type { ActionCall, ActionRecord, UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import { somethingWentWrong } from '../../data/format/failureText';
import type { Verification } from './otpState';

/** The service itself is a plug-in that answers filters. */

export interface OtpLoginOptions {
  handleAction: OnAction;
  /** Where the login leads to. */
  redirectAction?: ActionRecord;
  ignoreLoginRedirect?: boolean;
}

/** What came of asking for a code. */
export interface SentCode {
  data?: unknown;
  error?: unknown;
}

type OtpFilter<Request, Answer> = (request: Request) => Answer | Promise<Answer>;

interface TypedCode {
  otpCode: string;
  /** What the service answered when the code was sent. */
  otpResponse?: unknown;
  redirectAction?: ActionRecord;
  /** The code was right, but the shop does not take what the service vouched with. It takes another code. */
  isPassRefused?: boolean;
}

/** Settings hold the number as a text, which may be empty. */
type DigitCount = (count: number) => number | string;

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-send-phone-otp': OtpFilter<{ phone: string }, SentCode>;
    'plovista-re-send-phone-otp': OtpFilter<{ phone: string }, SentCode>;
    'plovista-verify-phone-otp': OtpFilter<TypedCode & { phone?: string }, Verification>;
    'plovista-send-email-otp': OtpFilter<{ email: string; data: UnknownRecord }, SentCode>;
    'plovista-re-send-email-otp': OtpFilter<{ email: string; data: UnknownRecord }, SentCode>;
    'plovista-verify-email-otp': OtpFilter<TypedCode & { email?: string }, Verification>;
    'plovista-otp-digit-count': DigitCount;
    'plovista-phone-digit-count': DigitCount;
    'plovista-email-otp-digit-count': DigitCount;
  }
}

type OtpQuestion = Extract<FilterName, `plovista-${'send' | 're-send' | 'verify'}-${string}-otp`>;
type CountQuestion = Extract<FilterName, `plovista-${string}digit-count`>;

/** Throws when nothing came back that could be an answer, so that no code counts as sent or right. */
export async function askOtpService<Name extends OtpQuestion>(
  hook: Name,
  ...request: Parameters<Filters[Name]>
): Promise<Awaited<ReturnType<Filters[Name]>>> {
  withdrawMessage();
  const answer = await applyFilters(hook, ...request);
  if (!isRecord(answer) || Object.is(answer, request[0])) throw new Error(`No service answers ${hook}`);
  return answer;
}

/** A number that plug-ins can set; their settings hold it as a text, which may be empty. */
export const readCount = (hook: CountQuestion, standard: number): number =>
  Number(applyFilters(hook, standard)) || standard;

export const isCodeRefused = ({ error, status }: Verification): boolean =>
  Boolean(error) || status === 'fail' || status === 'error';

/** In the place of an error that was raised on the way: cards show the `message` of what they are given. */
export const unreached = { message: somethingWentWrong };

/** The action that logs in whom the service has identified. */
export const loginByPass = (
  multipassToken: string,
  { redirectAction, ignoreLoginRedirect = false }: OtpLoginOptions,
): ActionCall<'LOGIN_USER_MULTIPASS'> => ({
  action: 'LOGIN_USER_MULTIPASS',
  params: { multipassToken, method: 'otp', redirectAction, ignoreLoginRedirect },
});

/**
 * Has the service check a code, and logs in whom it vouches for. Where the shop refuses that, the service hears of it, and
 * sends another code.
 */
export async function checkAndLogIn(
  check: (more?: { isPassRefused: true }) => Promise<Verification>,
  options: OtpLoginOptions,
): Promise<Verification> {
  const verification = await check();
  const { multipassToken } = verification;
  if (isCodeRefused(verification) || !multipassToken) return verification;
  const logIn = async (pass: string) => {
    const { action, params } = loginByPass(pass, options);
    const result = await options.handleAction({ action, params: { ...params, tellsRefusal: true } });
    // The same code may still let the shopper in.
    if (result?.status === 'told') throw new Error('The code was right, but led to no login');
    return result;
  };
  if ((await logIn(multipassToken))?.status !== 'error') return verification;
  const next = await check({ isPassRefused: true });
  // A service that knows nothing of that may have given another pass.
  if (next.multipassToken && !isCodeRefused(next)) await logIn(next.multipassToken);
  return next;
}
