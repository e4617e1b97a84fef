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

/** What is missing before the card can be sent; nothing when all is there. */
export function findGiftFault({ recipientEmail, recipientDate }: GiftForm): string | undefined {
  if (!emailForm.test(recipientEmail)) return 'Please enter valid email';
  return recipientDate ? undefined : 'Please choose send date';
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
    __shopify_offset: '-330',
    _timestamp: String(Date.now()),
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
