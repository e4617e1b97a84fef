import type { OnAction } from '@plovista/app/types';
import { applyFilters } from '@plovista/core/hooks/bus';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';

/** What a login by one-time code knows of a new customer, as the data of the page that asks for the rest. */
export interface KnownDetails extends UnknownRecord {
  email?: string | null;
  first_name?: string | null;
  last_name?: string | null;
  phone?: string | null;
  /** The address or number that the code went to stays as it is. */
  email_disabled?: boolean;
  phone_disabled?: boolean;
  redirectAction?: ActionRecord;
}

export interface AccountDetailProps {
  onAction?: OnAction;
  blockData?: unknown;
}

export const readKnownDetails = ({ blockData }: AccountDetailProps): KnownDetails => ({
  ...(blockData as KnownDetails | null | undefined),
});

interface Submission extends UnknownRecord {
  onAction: OnAction | undefined;
  redirectAction: ActionRecord | undefined;
  /** The page's data: the service of one-time codes finds its login by it. */
  extraData: KnownDetails;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** For the login plug-in, whose answer may still be pending. */
    'plovista-submit-account-details': (submission: Submission) => unknown;
  }
}

/** Hands the details to the login plug-in, and gives its answer; nothing when there is none or no such plug-in. */
export async function submitAccountDetails(submission: Submission): Promise<{ error?: unknown } | undefined> {
  const answer = await applyFilters('plovista-submit-account-details', submission);
  return answer && answer !== submission ? answer : undefined;
}
