import { dateOf, daysFrom } from '../time';
import type { Attribute } from './cart';

const longestMessage = 200;
const latestSending = 90;

/** What keeps a gift card from being sent to somebody else; nothing for one that stays with its buyer. */
export function faultInGift(attributes: readonly Attribute[]): string | undefined {
  const read = (name: string) => attributes.find(({ key }) => key === name)?.value ?? '';
  if (!read('__shopify_send_gift_card_to_recipient')) return undefined;
  if (read('Message').length > longestMessage) return 'The message is too long.';
  // The buyer's clock is as many minutes behind that of the world.
  const now = new Date(Date.now() - Number(read('__shopify_offset')) * 60_000);
  const sendOn = read('Send on');
  const isInTime = sendOn >= dateOf(now) && sendOn <= dateOf(daysFrom(now, latestSending));
  return isInTime ? undefined : 'A gift card is sent within 90 days.';
}
