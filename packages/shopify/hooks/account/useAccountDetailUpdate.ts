import type { UnknownRecord } from '@plovista/core/types';
import { type AccountDetailProps, readKnownDetails, submitAccountDetails } from './accountDetails';

/** The details of a new customer, for a block that keeps the fields itself. */
export function useAccountDetailUpdate({ onAction, blockData }: AccountDetailProps) {
  const known = readKnownDetails({ blockData });
  return {
    email: known.email ?? '',
    firstName: known.first_name ?? '',
    lastName: known.last_name ?? '',
    phone: known.phone ?? '',
    isEmailDisabled: known.email_disabled ?? false,
    isPhoneDisabled: known.phone_disabled ?? false,

    /** Completes once the login plug-in is done, which tells the shopper itself what came of it. */
    async updateAccountDetails(form: UnknownRecord): Promise<void> {
      const { redirectAction } = known;
      await submitAccountDetails({ onAction, redirectAction, ...form, extraData: known });
    },
  };
}
