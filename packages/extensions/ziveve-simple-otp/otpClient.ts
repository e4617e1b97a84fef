import { logError } from '@plovista/core/log/developerLog';
import { serviceUrl } from '@plovista/platform/endpoints';
import { HttpError, http } from '@plovista/platform/http';
import { isRecord } from '@plovista/platform/isRecord';
import isString from 'lodash/isString';
import pickBy from 'lodash/pickBy';
import { readOtherTime, signRequestToken } from './requestToken';

export type OtpType = 'phone' | 'email';

/** What the service says, as it comes. */
export interface OtpServiceAnswer {
  /** 200 when it did what was asked. */
  status?: unknown;
  data?: unknown;
  error?: unknown;
  message?: unknown;
}

type DataField =
  /** The login that a code was sent for. */
  | 'otpId'
  /** Ends in what the shop lets the customer in by. */
  | 'multipass_url'
  /** Carries the customer's password instead. */
  | 'redirect_url'
  | 'first_name'
  | 'last_name'
  | 'email'
  | 'phone';

export type OtpData = Partial<Record<DataField, string>>;

/** The texts in an answer's data, whatever else came. */
export function readData(answer: unknown): OtpData {
  const data = isRecord(answer) ? answer.data : undefined;
  return isRecord(data) ? pickBy(data, isString) : {};
}

/** Whether a code is on its way. Without its id, it could not be checked. */
export const isSent = (answer: OtpServiceAnswer): boolean =>
  answer.status === 200 && Boolean(readData(answer).otpId);

interface CodeRequest {
  /** The number or address that the code goes to. */
  username: string;
  action?: string;
  type?: OtpType;
}

export interface CodeCheck {
  username: string;
  otp: string;
  otp_id?: string;
  type: OtpType;
}

interface CustomerDetails extends Partial<CodeCheck> {
  first_name?: string;
  last_name?: string;
  email?: string;
  phone_no?: string;
  accept_email_marketing?: boolean;
  accept_sms_marketing?: boolean;
  accept_whatsapp_marketing?: boolean;
}

/** Milliseconds after which a shopper who waits may try again. */
const timeout = 30_000;

let shop: string | undefined = '';
let apiKey: string | undefined = '';
let secretKey: string | undefined = '';

export function setShop(name: string | undefined): void {
  shop = name;
}

export function setApiKey(key: string | undefined): void {
  apiKey = key;
}

export function setSecretKey(secret: string | undefined): void {
  secretKey = secret;
}

export async function getToken(now?: number): Promise<string | undefined> {
  try {
    return signRequestToken(apiKey, secretKey, now);
  } catch (error) {
    logError('Error generating JWT:', error);
    return undefined;
  }
}

async function post(action: string, request: object, now?: number): Promise<unknown> {
  const headers = { shop_name: shop ?? '', action, Authorization: `Bearer ${(await getToken(now)) ?? ''}` };
  const url = `${serviceUrl('otp')}/zavoderivuzare/v6/otp`;
  return (await http.post(url, request, { headers, timeout })).data;
}

/** A phone whose clock is wrong signs with times that the service refuses. Then the service's own time counts, once. */
async function postInTime(action: string, request: object): Promise<unknown> {
  try {
    return await post(action, request);
  } catch (error) {
    const { status, headers } = (error instanceof HttpError && error.response) || {};
    const now = status === 401 ? readOtherTime(headers?.date) : undefined;
    if (now === undefined) throw error;
    return post(action, request, now);
  }
}

async function ask(action: string, request: object): Promise<OtpServiceAnswer> {
  const answer = await postInTime(action, request);
  if (!isRecord(answer)) throw new Error('The one-time-code service gave no answer');
  return answer;
}

/** The last code that was asked for, with what the service said when it sent it. */
let last: { username: string; answer?: OtpServiceAnswer } | undefined;

/** Whether a code may have gone there without the service's answer, so that nobody knows the id to check it by. */
export const isIdUnknown = (username: string): boolean => last?.username === username.trim() && !last.answer;

async function send(action: string, username: string, type: OtpType): Promise<OtpServiceAnswer> {
  const before = last;
  const code: typeof before = { username: username.trim() };
  last = code;
  const forget = () => {
    if (last === code) last = before;
  };
  try {
    const answer = await ask(action, { username: code.username, type });
    // A late answer takes no newer one's place.
    if (last !== code && last.username === code.username && last.answer) return last.answer;
    if (isSent(answer)) code.answer = answer;
    else forget();
    return answer;
  } catch (error) {
    const isRefused = error instanceof HttpError && error.response && error.response.status < 500;
    if (isRefused) forget();
    throw error;
  }
}

export const requestOtp = ({ username, action = 'sendOTP', type = 'email' }: CodeRequest) =>
  send(action, username, type);

export const resendOtp = ({ username, action = 'resendOTP', type = 'phone' }: CodeRequest) =>
  send(action, username, type);

const noCheckout = () => ({ checkout_url: '', domain: shop });

/** An answer that finds no fault with the code is a failure of the service, and must not count against the shopper. */
export async function verifyOtp({ username, otp, type, otp_id }: CodeCheck): Promise<OtpServiceAnswer> {
  const answer = await ask('verifyOTP', { username: username.trim(), otp, type, otp_id, ...noCheckout() });
  const isJudged = Boolean(answer.status || answer.error || answer.message);
  if (!isJudged || Number(answer.status) >= 500)
    throw new Error('The one-time-code service has not checked the code');
  return answer;
}

/** Opens an account for whom a code has shown to own a number or address, or changes the one that they have. */
export const updateCustomer = (details: CustomerDetails) =>
  ask('updateEmail', { ...details, ...noCheckout() });
