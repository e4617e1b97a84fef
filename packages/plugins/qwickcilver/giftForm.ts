import type { BlockRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';

/** The kind of product that is sent to somebody by e-mail. */
export const giftCardType = 'qwikcilver_gift_card';

/** The fields by the property that they become of the card's line in the bag. */
const labels = {
  _recipient_name: "Recipient's Name*",
  '_Gift to Email': "Recipient's Email*",
  _sender_name: "Sender's Name*",
  _sender_email: "Sender's Email*",
  '_QC Message': 'Message ( Optional) ',
};

type Property = keyof typeof labels;

const nameOf = (property: string) => `properties[${property}]`;
const names = Object.keys(labels).map(nameOf);

/** Asks on the page of a gift card who gets it, and from whom. */
export const giftForm: BlockRecord = {
  name: 'plovista/blocksView',
  clientId: 'form-field-qwickcilver',
  attributes: {
    __display: `{{blockItem.node.productType === "${giftCardType}"}}`,
    headerShown: false,
    renderType: 'normal',
    contentContainerStyle: { paddingHorizontal: 12, backgroundColor: '#FFFFFF' },
  },
  innerBlocks: Object.entries(labels).map(([property, label], index) => ({
    name: 'plovista/floating-label-input',
    clientId: `qwickcilver-${index + 1}`,
    attributes: { label, name: nameOf(property), status: 'grey', nextFieldName: names[index + 1] },
  })),
};

const required: Property[] = ['_Gift to Email', '_recipient_name', '_sender_email', '_sender_name'];

const emailPattern = /^\w+([.-]\w+)*@\w+([.-]\w+)*\.\w{2,}$/;

/** What the line of a gift card is to say, or what is wrong with the form. */
export function readGift(form: unknown): AttributeInput[] | string {
  const read = (key: Property): AttributeInput => {
    const value = isRecord(form) ? form[nameOf(key)] : undefined;
    return { key, value: String(value ?? '').trim() };
  };
  const details = required.map(read);
  if (details.some(({ value }) => !value)) return 'Please fill all the fields';
  const emails = [read('_Gift to Email'), read('_sender_email')];
  if (!emails.every(({ value }) => emailPattern.test(value))) return 'Invalid email';
  return [...details, read('_QC Message')].filter(({ value }) => value);
}
