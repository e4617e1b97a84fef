import type { ActionDeps, ActionRecord } from '@plovista/core/types';
import { openAccountDetails } from '../accountDetails';
import { type OtpData, type OtpServiceAnswer, type OtpType, readData } from '../otpClient';
import { readMultipassToken } from '../passes';
import { hasLeft } from './page';

interface Verification {
  type: OtpType;
  otpId: string;
  /** What the customer has given, for a service that does not repeat it. */
  given: Partial<OtpData>;
  redirectAction?: ActionRecord;
  /** What to do when the shop refuses the pass, unless the shopper is to read why. */
  onRefusal?: () => Promise<void>;
}

/** Logs in whom the service knows, and asks everybody else for the rest. */
export async function finishOtpVerification(
  answer: OtpServiceAnswer,
  { type, otpId, given, redirectAction, onRefusal }: Verification,
  deps: ActionDeps,
): Promise<void> {
  const known = readData(answer);
  if (known.multipass_url) {
    const multipassToken = readMultipassToken(known.multipass_url);
    const params = { multipassToken, redirectAction, tellsRefusal: Boolean(onRefusal) };
    const refusal = await deps.handleAction({ action: 'LOGIN_USER_MULTIPASS', params }, deps);
    if (refusal?.status === 'error') await onRefusal?.();
  } else if (!hasLeft(deps)) {
    const details = { ...given, ...known };
    await deps.handleAction(openAccountDetails({ type, otpId, redirectAction, details }), deps);
  }
}
