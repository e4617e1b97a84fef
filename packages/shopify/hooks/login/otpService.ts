import type { OnAction } from '@plovista/app/types';
import { applyFilters } from '@plovista/core/hooks/bus';
import type { ActionRecord } from '@plovista/core/types';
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

/** Throws when nothing came back that could be an answer, so that no code counts as sent or right. */
export async function askOtpService<Answer extends object>(
  hook: string,
  request: object,
): Promise<Partial<Answer>> {
  const answer = await applyFilters<unknown>(hook, request);
  if (!isRecord(answer) || answer === request) throw new Error(`No service answers ${hook}`);
  return answer as Partial<Answer>;
}

/** A number that plug-ins can set; their settings hold it as a text, which may be empty. */
export const readCount = (hook: string, standard: number): number =>
  Number(applyFilters<unknown>(hook, standard)) || standard;

export const isCodeRefused = ({ error, status }: Verification): boolean =>
  Boolean(error) || status === 'fail' || status === 'error';

/** In the place of an error that was raised on the way: cards show the `message` of what they are given. */
export const unreached = { message: somethingWentWrong };

/** The action that logs in whom the service has identified. */
export const loginByPass = (
  multipassToken: string,
  { redirectAction, ignoreLoginRedirect = false }: OtpLoginOptions,
): ActionRecord => ({
  action: 'LOGIN_USER_MULTIPASS',
  params: { multipassToken, method: 'otp', redirectAction, ignoreLoginRedirect },
});
