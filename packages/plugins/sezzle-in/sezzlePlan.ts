import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';

dayjs.extend(advancedFormat);

/** What the service says of a merchant. */
export interface SezzleConfig {
  maxPrice?: number;
  promotion?: { text?: string } | null;
  /** Whether the price decides how far apart the payments are. */
  isDynamicModal?: boolean;
  priceLimit?: number;
  modalConfig?: { installmentIntervalInDays?: number } | null;
}

export interface SezzlePlan {
  /** From one payment to the next. */
  days: number;
  amount: number;
  promotion?: string;
}

function daysBetween(price: number, config: SezzleConfig): number {
  const { isDynamicModal, priceLimit = 0, modalConfig } = config;
  if (isDynamicModal === true) return price < priceLimit ? 14 : 30;
  return modalConfig ? (modalConfig.installmentIntervalInDays ?? 0) : 14;
}

/** How a price is split into four payments; there is no plan for what costs too much. */
export function planFor(price: number, config: SezzleConfig): SezzlePlan | undefined {
  const { maxPrice = 8000, promotion } = config;
  const days = daysBetween(price, config);
  if (!(price > 0 && price <= maxPrice) || !days) return undefined;
  return { days, amount: price / 4, promotion: promotion?.text };
}

/** When the four payments are due, such as "8th Jan". */
export const paymentDays = (interval: number, today = dayjs()): string[] => [
  'today',
  ...[1, 2, 3].map((step) => today.add(step * interval, 'day').format('Do MMM')),
];
