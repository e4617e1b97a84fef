import { markFromOutside } from '@plovista/core/template/outside';
import type { ActionCall, ActionDeps, ActionRecord, UnknownRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import { somethingWentWrong } from '@plovista/shopify/data/format/failureText';
import { type OtpLoginReply, otpMultipass } from './otpLoginService';

type Person = NonNullable<OtpLoginReply['response']>;
type NextStep = (person: Person, phone: string) => ActionRecord;

/** What a page gets was typed by shoppers, so no text in it is a template. */
const openPage = (pageId: string, pageData: UnknownRecord): ActionCall<'OPEN_INAPP_PAGE'> => ({
  action: 'OPEN_INAPP_PAGE',
  pageId,
  params: { pageData: markFromOutside(pageData) },
});

/** The number has been proved, so it stays as it is. */
export const openSignUp = (phone: string, details: UnknownRecord): ActionRecord =>
  openPage('CustomSignUp', { phone: { phone, formated: phone }, phone_disabled: true, ...details });

export const logInByPass = (
  multipassToken: string | undefined,
  tellsRefusal = false,
): ActionCall<'LOGIN_USER_MULTIPASS'> => ({
  action: 'LOGIN_USER_MULTIPASS',
  params: { multipassToken, tellsRefusal },
});

const letIn: NextStep = ({ multipassToken }) => logInByPass(multipassToken);

/** Where each of the service's answers leads. */
const nextSteps: Record<string, NextStep> = {
  'phone-not-exist': (_person, phone) => openSignUp(phone, { type: 'create-new-account' }),
  'phone-and-email-exist-in-single-profile': letIn,
  'phone-not-exist-email-auto-created': letIn,
  'phone-exists-in-addresses-email-in-profile': letIn,
  'phone-exists-in-multiple-addresses-not-in-profile': (response, phone) =>
    openPage('pickEmail', { response, phone }),
  'phone-exist-in-profile-email-not-exist': ({ first_name, last_name }, phone) =>
    openSignUp(phone, { first_name, last_name, type: 'link-account' }),
};

async function exchange(token: string | undefined, phone: string, deps: ActionDeps): Promise<void> {
  const reply = await otpMultipass(token, 'firebase');
  // The code was right, but nobody has said whose it is.
  if (!isRecord(reply?.response)) throw new Error(somethingWentWrong);
  const response: Person = reply.response;
  const { status = '' } = response;
  const next = Object.hasOwn(nextSteps, status) ? nextSteps[status] : undefined;
  if (next === letIn) {
    const refusal = await deps.handleAction(logInByPass(response.multipassToken, true), deps);
    // The sign-in is good for another pass.
    if (refusal?.status === 'error') await exchange(token, phone, deps);
  } else if (next) await deps.handleAction(next(response, phone), deps);
}

let latest: { token: string | undefined; outcome: Promise<void>; isOver: boolean } | undefined;

/**
 * Asks the shop who has signed in by phone, and leads them on. Firebase tells of a sign-in in two ways, and both come
 * here: the second joins the first. After a failure, or where the shopper asks for it, the same sign-in is tried again.
 */
export function exchangeSignIn(
  token: string | undefined,
  phone: string,
  deps: ActionDeps,
  { isRepeated = false } = {},
): Promise<void> {
  if (token && latest?.token === token && !(isRepeated && latest.isOver)) return latest.outcome;
  const outcome = exchange(token, phone, deps);
  const attempt = { token, outcome, isOver: false };
  latest = attempt;
  outcome.then(
    () => {
      attempt.isOver = true;
    },
    () => {
      if (latest === attempt) latest = undefined;
    },
  );
  return outcome;
}
