import type { ActionDeps, ActionRecord } from '@plovista/core/types';
import { openAccountDetails } from '../accountDetails';
import { type OtpData, type OtpServiceAnswer, type OtpType, readData } from '../otpClient';
import { readMultipassToken } from '../passes';

interface Verification {
  type: OtpType;
  otpId: string;
  /** What the customer has given, for a service that does not repeat it. */
  given: Partial<OtpData>;
  redirectAction?: ActionRecord;
}

/** Logs in whom the service knows, and asks everybody else for the rest. */
export async function finishOtpVerification(
  answer: OtpServiceAnswer,
  { type, otpId, given, redirectAction }: Verification,
  deps: ActionDeps,
): Promise<void> {
  const known = readData(answer);
  const next = known.multipass_url
    ? {
        action: 'LOGIN_USER_MULTIPASS',
        params: { multipassToken: readMultipassToken(known.multipass_url), redirectAction },
      }
    : openAccountDetails({ type, otpId, redirectAction, details: { ...given, ...known } });
  await deps.handleAction(next, deps);
}
