import type { Colors } from '@plovista/app/theme/colors';

const colorNames: Record<string, keyof Colors> = {
  SCHEDULED: 'primaryButtonBackground',
  UNFULFILLED: 'warning',
  ON_HOLD: 'warning',
  PARTIALLY_FULFILLED: 'warning',
  FULFILLED: 'success',
};

/** The colour that tells how far an order is. */
export const statusColor = (colors: Colors, status = ''): string =>
  colors[(Object.hasOwn(colorNames, status) && colorNames[status]) || 'secondaryButtonBackground'];
