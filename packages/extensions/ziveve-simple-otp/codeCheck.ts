import { watchShopper } from '@plovista/shopify/data/customer/watchShopper';
import isEqual from 'lodash/isEqual';
import {
  type CodeCheck,
  isIdUnknown,
  isSent,
  type OtpServiceAnswer,
  readData,
  resendOtp,
  verifyOtp,
} from './otpClient';

export interface CheckedCode {
  answer: OtpServiceAnswer;
  /** What the service said when it sent another code, since nobody can tell whether the refused one was right. */
  nextCode?: OtpServiceAnswer;
}

export const codeReplaced = 'This code can’t be checked. We have sent you a new one.';

/**
 * The last code, while it may have been right and its sender is not in: the answer got lost, the shop failed after it, or
 * they came back from the form of a new account. The service takes a code only once, but they may send it again, until
 * they have been in and have left.
 */
let waiting: { check: CodeCheck; answer?: OtpServiceAnswer; isSameShopper: () => boolean } | undefined;

function wait(check: CodeCheck, answer?: OtpServiceAnswer): void {
  waiting = { check, answer, isSameShopper: watchShopper() };
}

async function replace({ username, type }: CodeCheck): Promise<OtpServiceAnswer> {
  const nextCode = await resendOtp({ username, type });
  if (!isSent(nextCode)) throw new Error('The one-time-code service has sent no new code');
  return nextCode;
}

/** For a right code whose pass the shop has refused: nobody gets in by it any more. */
export async function replaceCode(check: CodeCheck): Promise<OtpServiceAnswer> {
  wait(check);
  const nextCode = await replace(check);
  waiting = undefined;
  return nextCode;
}

export async function verifyCode(check: CodeCheck): Promise<CheckedCode> {
  const before = waiting?.isSameShopper() && isEqual(waiting.check, check) ? waiting : undefined;
  if (before?.answer) {
    // A pass lets in only once, and this may have been its last use.
    if (readData(before.answer).multipass_url) wait(check);
    return { answer: before.answer };
  }
  // The right code would be refused as well, when it came without its id.
  const isUnsure = before !== undefined || isIdUnknown(check.username);
  wait(check);
  const answer = await verifyOtp(check);
  if (answer.status === 200) {
    wait(check, answer);
    return { answer };
  }
  const nextCode = isUnsure ? await replace(check) : undefined;
  waiting = undefined;
  return { answer, nextCode };
}
