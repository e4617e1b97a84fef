/*
 * Checks a typed one-time code with the service, for phone and email alike. `checkCode` builds
 * both handlers from a `CodePage`; each reads the page, runs the check through `checkOnce` and
 * `attempt`, and then logs in, waits for a replacement code or counts a refusal. The code's id and
 * the number of failed checks live in the page's state, so they carry over from one run to the
 * next.
 */
import type { ActionDeps, ActionHandler, GivenParams, UnknownRecord } from '@plovista/core/types';
import { codeReplaced, replaceCode, verifyCode } from '../codeCheck';
import { type OtpServiceAnswer, type OtpType, readData } from '../otpClient';
import { attempt, tell } from './attempt';
import { finishOtpVerification } from './finishOtpVerification';
import { hasLeft, phoneOf, readPage, setOnPage, textOf } from './page';

/** The last one leads back to where the number or address is typed. */
const refusals = [
  'Incorrect OTP please try again, 2 attempts left',
  'Incorrect OTP please try again, 1 attempt left',
  'Incorrect OTP please try again',
];

async function refuse(clearCode: () => void, deps: ActionDeps): Promise<void> {
  if (hasLeft(deps)) return;
  const { failedChecks } = readPage(deps);
  // With no failed check before, the text says 2 attempts left and 1 is stored; then 1 attempt
  // left and 2 is stored; the third refusal stores 0 and goes back.
  const isLast = failedChecks >= refusals.length - 1;
  setOnPage(deps, 'otpRetry', isLast ? 0 : failedChecks + 1);
  if (isLast) await deps.handleAction({ action: 'GO_BACK' }, deps);
  clearCode();
  await tell(refusals[isLast ? refusals.length - 1 : failedChecks] ?? '', deps);
}

const underWay = new Map<string, Promise<void>>();

/** A code works once: what the full field has begun, the button joins. */
function checkOnce(otpId: string, check: () => Promise<void>): Promise<void> {
  // The second caller's own check is dropped; it shares the result of the first, including a
  // failure.
  const running = underWay.get(otpId);
  if (running) return running;
  // The entry goes after failures too, otherwise the same code could not be tried again.
  const started = check().finally(() => underWay.delete(otpId));
  underWay.set(otpId, started);
  return started;
}

interface CodePage {
  type: OtpType;
  /** The field of the page that holds the code. */
  field: string;
  /** Whom the code went to. */
  readUsername(data: UnknownRecord, params: GivenParams<'CUSTOM_VERIFY_OTP'>): string;
  /** Whether a wrong code leaves the field. */
  clears: boolean;
}

const checkCode =
  ({ type, field, readUsername, clears }: CodePage): ActionHandler<'CUSTOM_VERIFY_OTP'> =>
  async ({ params = {} }, deps) => {
    const { form, data, otpId } = readPage(deps);
    const otp = textOf(form[field]);
    if (!otp) {
      await tell('Please enter OTP', deps);
      return;
    }
    const username = readUsername(data, params);
    const code = { username, otp, otp_id: otpId, type };
    const clearCode = () => setOnPage(deps, field, '', '_formData');
    // The new id must be stored, since the next check sends it. The field is emptied whatever
    // `clears` says, because the old code is of no more use.
    const waitFor = async (nextCode: OtpServiceAnswer) => {
      setOnPage(deps, 'otpId', readData(nextCode).otpId);
      clearCode();
      await tell(codeReplaced, deps);
    };
    // The service has accepted the code by then, so a pass refused by the shop needs a new code.
    const onRefusal = async () => waitFor(await replaceCode(code));
    const check = async () => {
      const { answer, nextCode } = await verifyCode(code);
      if (answer.status === 200) {
        await finishOtpVerification(answer, { type, otpId, given: { [type]: username }, onRefusal }, deps);
      } else if (nextCode) {
        await waitFor(nextCode);
      } else {
        await refuse(() => clears && clearCode(), deps);
      }
    };
    await checkOnce(otpId, () => attempt(check, deps));
  };

export const ZIVEVE_VERIFY_MOBILE_OTP = checkCode({
  type: 'phone',
  field: 'phoneotp',
  readUsername: ({ phone }, { formatedPhone }) => textOf(formatedPhone) || phoneOf(phone),
  clears: false,
});

export const ZIVEVE_VERIFY_EMAIL_OTP = checkCode({
  type: 'email',
  field: 'otp',
  readUsername: ({ email }) => textOf(email),
  clears: true,
});
