import { createLastMounted } from '@plovista/core/state/createLastMounted';
import { createValue } from '@plovista/core/state/createValue';

/** A place for messages that show for a while: a further one takes the place of the last. */
export function createMessagePlace<Message extends { text: string }>() {
  const current = createValue<(Message & { number: number }) | null>(null);
  let count = 0;
  return {
    get: current.get,
    useValue: current.useValue,
    /** The app draws the place, and so does each dialog over it. Whether this one is on top. */
    useIsOnTop: createLastMounted(),
    /** Each has a number, for screen readers hear the same words again only when they are drawn anew. */
    show(message: Message): void {
      count += 1;
      current.set({ ...message, number: count });
    },
    withdraw: () => current.set(null),
  };
}

export type MessagePlace<Message extends { text: string }> = ReturnType<typeof createMessagePlace<Message>>;

export interface ShortMessage {
  text: string;
  /** A button beside the text; pressing it also takes the message away. */
  action?: { label: string; color: string; onPress: () => void };
}

/** What the shopper is told near the lower edge of the screen. */
export const shortMessage = createMessagePlace<ShortMessage>();

/** For what is tried once more: the refusal of before must not stand beside its success. */
export const withdrawMessage = shortMessage.withdraw;
