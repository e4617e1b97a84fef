/*
 * Builds the action that opens the account form once a code was accepted but the service gave no
 * login. What is already known fills the form.
 */
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { openPage } from './actions/page';
import type { OtpData, OtpType } from './otpClient';

interface KnownCustomer {
  /** What the code went to, which stays as it is. */
  type: OtpType;
  otpId: string | undefined;
  redirectAction?: ActionRecord;
  details: Pick<OtpData, 'email' | 'phone' | 'first_name' | 'last_name'>;
}

interface AccountDetailsPageData extends UnknownRecord {
  otpId: string | undefined;
  email: string;
  phone: string;
  first_name: string;
  last_name: string;
  email_disabled: boolean;
  phone_disabled: boolean;
  type: 'create-account-with-default-email';
}

/** Asks a customer for what the service does not know of them. */
export function openAccountDetails({ type, otpId, redirectAction, details }: KnownCustomer): ActionRecord {
  // Only undefined becomes an empty string here; a null from the service would pass through.
  const { email = '', phone = '', first_name = '', last_name = '' } = details;
  // The contact that received the code is locked: type "phone" disables the phone and leaves the
  // email open.
  const pageData: AccountDetailsPageData = {
    otpId,
    email,
    phone,
    first_name,
    last_name,
    email_disabled: type === 'email',
    phone_disabled: type === 'phone',
    type: 'create-account-with-default-email',
  };
  return openPage('AccountDetails', pageData, redirectAction);
}
