import { getProjectId } from '@plovista/core/config/project';
import { serviceUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';

interface OtpProfileEntry {
  email?: string;
  first_name?: string;
  last_name?: string;
}

/** What the shop knows of a phone number. */
export interface OtpLoginReply {
  response?: {
    status?: string;
    /** Lets the number's owner in, where the shop is sure who that is. */
    multipassToken?: string;
    first_name?: string;
    last_name?: string;
    /** Those who have given the number for their deliveries. */
    profile_list?: OtpProfileEntry[];
  };
}

interface LinkReply {
  status?: boolean;
  error?: string;
  response?: { multipassToken?: string };
}

async function ask<Reply>(request: object): Promise<Reply | undefined> {
  const url = `${serviceUrl('commerce')}/v2/project/${getProjectId()}/otp-login`;
  const { data } = await http.post<Reply | undefined>(url, request);
  return data;
}

/** Asks who it is that Firebase has signed in by phone. */
export const otpMultipass = (firebase_token: string | undefined, provider: string) =>
  ask<OtpLoginReply>({ firebase_token, provider });

/** Links the phone that Firebase has signed in by to a customer's e-mail address. */
export const otpMultipassLinkAccount = (
  firebase_token: string,
  { email, first_name, last_name }: OtpProfileEntry,
) => ask<LinkReply>({ firebase_token, provider: 'firebase', email, first_name, last_name });
