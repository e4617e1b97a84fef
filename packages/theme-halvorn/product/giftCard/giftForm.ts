import type { UnknownRecord } from '@plovista/core/types';
import { emailForm } from '@plovista/shopify/data/format/emailForm';
import { attributeOf } from '../../bag/rules/lineAttributes';

/** What a shopper has written to the one who gets a gift card. The page's state holds it. */
export interface GiftForm {
  isGiftEnable: boolean;
  recipientEmail: string;
  recipientName: string;
  recipientMessage: string;
  /** "YYYY-MM-DD"; empty until it is chosen. */
  recipientDate: string;
}

const text = (value: unknown): string => (typeof value === 'string' ? value : '');

export const readGiftForm = (page: UnknownRecord): GiftForm => ({
  isGiftEnable: page.isGiftEnable === true,
  recipientEmail: text(page.recipientEmail),
  recipientName: text(page.recipientName),
  recipientMessage: text(page.recipientMessage),
  recipientDate: text(page.recipientDate),
});

/** How long a message the shop takes. */
export const longestMessage = 200;
/** Within how many days it sends a card. */
export const latestSending = 90;

/** Minutes from the time of the dates to that of the world. They are India's, wherever the phone is. */
const offset = -330;

const dayAfter = (days: number) =>
  new Date(Date.now() - offset * 60_000 + days * 86_400_000).toISOString().slice(0, 10);

/** The first and the last day on which a card can be sent, as of now. */
export const sendingDays = () => ({ from: dayAfter(0), to: dayAfter(latestSending) });

/** What keeps the card from being sent; nothing when all is there. A date can be over by the time of the tap. */
export function findGiftFault(form: GiftForm): string | undefined {
  const { recipientEmail, recipientMessage, recipientDate } = form;
  if (!emailForm.test(recipientEmail)) return 'Please enter valid email';
  if (recipientMessage.trim().length > longestMessage)
    return `Please keep your message to ${longestMessage} characters`;
  if (!recipientDate) return 'Please choose send date';
  const { from, to } = sendingDays();
  const isInTime = recipientDate >= from && recipientDate <= to;
  return isInTime ? undefined : `Please choose a send date within the next ${latestSending} days`;
}

/** What the line of a gift card in the bag says, so that the shop can send the card. */
export function giftProperties(form: GiftForm): Record<string, string> {
  const recipient = {
    'Recipient email': form.recipientEmail,
    'Recipient name': form.recipientName.trim(),
    Message: form.recipientMessage.trim(),
    'Send on': form.recipientDate,
  };
  const order = ['Recipient email', 'Recipient name', 'Send on', 'Message'] as const;
  return {
    _product_type: 'Gift Card',
    __shopify_send_gift_card_to_recipient: 'on',
    ...recipient,
    __shopify_offset: String(offset),
    _recipient_attributes: JSON.stringify(
      order.map((attributeName) => ({ attributeName, values: recipient[attributeName] })),
    ),
  };
}

interface GiftLine {
  id?: string;
  attributes?: { key: string; value?: string | null }[];
}

/** The form as the line of a gift card tells it that is being changed; nothing when the card was not for somebody else. */
export function readGiftLine({ attributes = [] }: GiftLine): GiftForm | undefined {
  const read = (name: string) => attributeOf(attributes, name) ?? '';
  const recipientEmail = read('Recipient email');
  const recipientDate = read('Send on');
  if (!recipientEmail || !recipientDate) return undefined;
  return {
    isGiftEnable: true,
    recipientEmail,
    recipientDate,
    recipientName: read('Recipient name'),
    recipientMessage: read('Message'),
  };
}
