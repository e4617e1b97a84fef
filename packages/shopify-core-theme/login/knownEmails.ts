import { isRecord } from '@plovista/platform/isRecord';

const isText = (value: unknown): value is string => typeof value === 'string';

/** What the page that asks for an e-mail address was opened with. */
export function readKnownEmails(blockData: unknown) {
  const data = isRecord(blockData) ? blockData : {};
  const { email, existingEmails } = data;
  return {
    data,
    email: isText(email) ? email : '',
    /** The shopper's addresses, one of which gets the code. */
    existingEmails: Object.values(existingEmails ?? {}).filter(isText),
    /** The address stays as it is. */
    isFixed: data.email_disabled === true,
  };
}
