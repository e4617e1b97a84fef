/*
 * Requests a one-time code by phone or email and leads to the page where it is typed. Both
 * handlers pick the address from the action, the form or the page, check it, and call `send`,
 * which runs the request inside `attempt`. `goOn` then reads the answer, stores the code's id and
 * opens the next page unless the shopper is already there or has left.
 */
import { applyFilters } from '@plovista/core/hooks/bus';
import type { ActionDeps, ActionHandler, GivenAction, UnknownRecord } from '@plovista/core/types';
import { mayGetCode } from '@plovista/plugins/mayGetCode';
import { isSent, type OtpServiceAnswer, readData, requestOtp } from '../otpClient';
import { attempt, tell, unsent } from './attempt';
import { hasLeft, openPage, phoneOf, readPage, setOnPage, textOf } from './page';

declare module '@plovista/core/hooks/points' {
  interface Filters extends Record<CodePageFilter, (pageId: string) => string> {}
}

/** For the page on which the code is typed. */
type CodePageFilter = 'ziveve-phone-otp-verify' | 'ziveve-email-otp-verify';

/**
 * Compared word for word with the service's error, so a change in this text would stop the way to
 * the registration.
 */
const unknownCustomer = 'No customer found.';

/** Local part and domain of an address: a quoted text or runs between dots, an IPv4 address or labels. */
const emailPattern =
  /^([^\s<>()[\]\\.,;:@"]+(\.[^\s<>()[\]\\.,;:@"]+)*|".+")@(\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]{2,})$/i;

type CodeRequest = GivenAction<'ZIVEVE_REQUEST_EMAIL_OTP'>;

/**
 * The flag is raised inside the step, because `attempt` lowers it at the end even when the request
 * fails.
 */
const send = (request: Parameters<typeof requestOtp>[0], { fromResend }: CodeRequest, deps: ActionDeps) =>
  attempt(() => {
    if (fromResend) setOnPage(deps, 'resendOTPLoading', true);
    return requestOtp(request);
  }, deps);

/** Remembers the code's id, and leads to where the code is typed; nowhere when the shopper is there already. */
async function goOn(
  answer: OtpServiceAnswer,
  { fromResend }: CodeRequest,
  next: { filter: CodePageFilter; pageData: UnknownRecord } | undefined,
  deps: ActionDeps,
): Promise<void> {
  if (!isSent(answer)) {
    await tell(unsent, deps);
    return;
  }
  if (fromResend) await tell('OTP Sent Successfully', deps);
  const { otpId } = readData(answer);
  // Stored before the return below: after a resend no page opens, and the check must find the new
  // id on this one.
  setOnPage(deps, 'otpId', otpId);
  if (!next || hasLeft(deps)) return;
  // Without a filter, phone codes are typed on this same page.
  const pageId = applyFilters(next.filter, 'ZiveveEmailOtpVerify');
  await deps.handleAction(openPage(pageId, { otpId, ...next.pageData }), deps);
}

export const ZIVEVE_REQUEST_MOBILE_OTP: ActionHandler<'CUSTOM_REQUEST_OTP'> = async (action, deps) => {
  const { form, data } = readPage(deps);
  const pagePhone = phoneOf(data.phone);
  // The action's own number wins, then the one the page was opened with, then the one typed in the
  // form.
  const username = textOf(action.params?.formatedPhone) || pagePhone || phoneOf(form.phone);
  if (!username) {
    await tell('Please enter your phone number to continue', deps);
    return;
  }
  // A number without its calling code is the service's to judge.
  if (username.startsWith('+') && !(await mayGetCode(username))) {
    await tell('Please enter a valid mobile number', deps);
    return;
  }
  const answer = await send({ username, type: 'phone' }, action, deps);
  if (answer.error === unknownCustomer) {
    await deps.handleAction({ action: 'OPEN_REGISTER' }, deps);
    // Thrown after `attempt` has ended, so no failure message is shown; the caller still learns
    // that no code was sent.
    throw new Error(unknownCustomer);
  }
  const next = { filter: 'ziveve-phone-otp-verify', pageData: { phone: pagePhone || username } } as const;
  await goOn(answer, action, action.fromResend ? undefined : next, deps);
};

export const ZIVEVE_REQUEST_EMAIL_OTP: ActionHandler<'ZIVEVE_REQUEST_EMAIL_OTP'> = async (action, deps) => {
  const { form, data } = readPage(deps);
  const typed = textOf(form.email).trim();
  // An empty form means the page was opened with the address, as the code page is. The request is
  // then a resend, and no further page opens.
  const username = typed || textOf(data.email);
  if (!username) {
    await tell('Please enter your email to continue', deps);
    return;
  }
  if (!emailPattern.test(username)) {
    await tell('Please enter a valid email', deps);
    return;
  }
  const answer = await send(
    { username, action: typed ? 'sendOTP' : 'resendOTP', type: 'email' },
    action,
    deps,
  );
  const next = { filter: 'ziveve-email-otp-verify', pageData: { email: typed } } as const;
  await goOn(answer, action, typed ? next : undefined, deps);
};
