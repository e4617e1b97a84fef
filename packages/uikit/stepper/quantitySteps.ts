export interface QuantityLimits {
  /** How much a press adds or takes; pages write it as a text. */
  step: number | string;
  minValue: number;
  maxValue: number;
  /** Whether one less than the least takes the product out of the bag. */
  canDelete: boolean;
}

/** The quantity after a press on minus; nothing where the press does nothing. */
export function lessThan(count: number, { step, minValue, canDelete }: QuantityLimits): number | undefined {
  if (count > minValue) return Math.max(0, count - Number(step));
  return canDelete && count === minValue ? 0 : undefined;
}

/** The quantity after a press on plus. A large step may pass the limit. */
export const moreThan = (count: number, { step, maxValue }: QuantityLimits): number | undefined =>
  count < maxValue ? count + Number(step) : undefined;
