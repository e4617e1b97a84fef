import { applyFilters } from '@plovista/core/hooks/bus';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { isDialable } from '@plovista/ui/forms/phone/phoneNumber';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** Whether a code may go to a number. */
    'otp-phone-validator': AsyncFilter<Validator>;
  }
}

type Validator = (international: string) => unknown;

/** Whether a code for a login may go to a phone number, which a shop can limit to some countries. */
export async function mayGetCode(international: string): Promise<boolean> {
  const validate = await applyFilters('otp-phone-validator', () => true);
  return isDialable(international) && Boolean(await validate(international));
}
