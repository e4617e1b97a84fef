import type { Styles } from '@plovista/ui/base/theme/styles';

const tones: Record<string, keyof Styles['color']> = {
  SCHEDULED: 'primary',
  UNFULFILLED: 'warning',
  FULFILLED: 'success',
  ON_HOLD: 'dark',
  PARTIALLY_FULFILLED: 'danger',
};

/** The entry of the palette that tells how far an order is. */
export const statusTone = (status: string): keyof Styles['color'] =>
  (Object.hasOwn(tones, status) && tones[status]) || 'demiDark';

const ended = ['cancelled', 'failed', 'refunded', 'pending', 'completed'];

/** Shops that came before this one tell in lower case how an order has ended. */
export const canOrderAgain = ({ status = '', can_repeat_order = false }): boolean =>
  can_repeat_order && ended.includes(status);
