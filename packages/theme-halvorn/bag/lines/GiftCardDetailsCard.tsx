import { HvnButton } from '../../ui/HvnButton';
import { attributeOf } from '../rules/lineAttributes';
import { CardFields, DetailsCard, type DetailsCardProps } from './DetailsCard';

export interface LineCardProps extends Omit<DetailsCardProps, 'heading' | 'children' | 'footer'> {
  /** Those of the line in the bag. */
  customAttributes: readonly { key: string; value?: string | null }[];
  /** Leads to the page on which they can be changed. */
  openProduct: () => void;
}

/** "2025-03-07" as people read it; nothing for any other text. */
const readableDate = (date = ''): string =>
  /^\d{4}-(0\d|1[0-2])-[0-3]\d$/.test(date) ? date.split('-').reverse().join('-') : '';

/** To whom a gift card goes, when, and with which words. One that was bought can't be changed any more. */
export function GiftCardDetailsCard({
  customAttributes,
  openProduct,
  ...card
}: Omit<LineCardProps, 'openProduct'> & Partial<Pick<LineCardProps, 'openProduct'>>) {
  const read = (key: string) => attributeOf(customAttributes, key);
  const name = read('Recipient name');
  const message = read('Message');
  return (
    <DetailsCard
      {...card}
      heading="Gift Card Details"
      footer={openProduct && <HvnButton title="EDIT DETAILS" onPress={openProduct} />}
    >
      {name && <CardFields title="Recipient Name" value={name} />}
      <CardFields title="Recipient Email" value={read('Recipient email')} />
      <CardFields title="Send On" value={readableDate(read('Send on'))} />
      {message && <CardFields title="Custom Message" value={message} />}
    </DetailsCard>
  );
}
