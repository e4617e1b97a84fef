/*
 * Puts together a sample bag with a customised shirt, chinos, a ready-made polo, a gift card and a
 * home visit. Each line names its product by handle and carries its details as string attributes,
 * so anything nested is packed as JSON first. Times and dates are worked out from the `now` that
 * is passed in, which makes the bag the same for the same moment.
 */
import { shopUrl } from '../catalogue/metafields';
import { dateOf, daysFrom } from '../time';

export interface BagLine {
  handle: string;
  /** The title of the variant; the first one when absent. */
  variant?: string;
  quantity?: number;
  attributes: Record<string, string>;
}

/**
 * The name of the choice travels only in the picture's address, percent-encoded: Single Button
 * becomes `imageTitle=Single%20Button`. The picture itself is the same for all choices.
 */
const choice = (attributeName: string, name: string) => ({
  attributeName,
  values: [`${shopUrl}/files/shirt-linen-sage-detail-800x1000.jpg?imageTitle=${encodeURIComponent(name)}`],
});

const design = [
  choice('Collar', 'Spread'),
  choice('Cuff', 'Single Button'),
  choice('Placket', 'Concealed'),
  { attributeName: 'Monogram', values: ['Pocket'] },
];

/** A bag with something of each kind, as the app and its web pages put it there. */
export function oneOfEach(now: Date): readonly BagLine[] {
  // Milliseconds since 1970 as a string, so many minutes before `now`. The lines go from 50
  // minutes down to 10, so the oldest stands first and no two lines share a time.
  const time = (minutes: number) => String(now.getTime() - minutes * 60_000);
  // Used twice in the gift card's line, spread into its attributes and listed again in
  // `_recipient_attributes`, so that both tell the same.
  const recipient = {
    'Recipient email': 'nikhil@halvorn.example',
    'Recipient name': 'Nikhil',
    'Send on': dateOf(daysFrom(now, 10)),
    Message: 'For the jacket that you keep looking at.',
  };
  return [
    {
      handle: 'sage-irish-linen-shirt',
      quantity: 2,
      attributes: {
        _product_type: 'Shirt',
        _customized_attributes: JSON.stringify({ attributes: design }),
        _timestamp: time(50),
        '_Shirt Size?': 'm',
        _abc: time(50),
        type: 'custom',
      },
    },
    {
      handle: 'navy-stretch-twill-chinos',
      attributes: {
        _product_type: 'Chinos',
        _timestamp: time(40),
        '_Size?': '32',
        _abc: time(40),
        type: 'standard',
      },
    },
    {
      handle: 'navy-pique-polo',
      variant: 'Navy / M',
      attributes: { _timestamp: time(30), type: 'READY_TO_WEAR', '_Size?': 'M' },
    },
    {
      handle: 'gift-card',
      variant: '₹2500',
      attributes: {
        _product_type: 'Gift Card',
        __shopify_send_gift_card_to_recipient: 'on',
        ...recipient,
        __shopify_offset: '-330',
        _timestamp: time(20),
        _recipient_attributes: JSON.stringify(
          Object.entries(recipient).map(([attributeName, values]) => ({ attributeName, values })),
        ),
      },
    },
    {
      handle: 'home-visit',
      attributes: {
        pincode: '411004',
        appointmentDate: dateOf(daysFrom(now, 3)),
        appointmentSlot: '11:00 AM - 1:00 PM',
        _timestamp: time(10),
      },
    },
  ];
}

export type SavedBag = ReturnType<typeof oneOfEach>;
