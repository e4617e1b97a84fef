import { readAmount, toInteger } from '@plovista/core/appSettings/readers';
import { currencyHelper, roundToHundredths } from '@plovista/shopify/data/format/money';
import type { ProgressSettings, ProgressStep, StartScale } from './settings';

interface Bag {
  /** What is to be paid. */
  amount: number;
  pieces: number;
  currency?: string;
}

/** Templates of steps know one name, and only once. */
const fillIn = (text: string | undefined, value: string) => (text ?? '').replace('{{addValue}}', () => value);

/** What is missing for a step; no number where nothing says when it is reached. */
const missingFor = ({ mcartConditionAmount, mcartConditionCount }: ProgressStep, bag: Bag): number =>
  mcartConditionAmount
    ? Math.trunc(readAmount(mcartConditionAmount)) - bag.amount
    : toInteger(mcartConditionCount) - bag.pieces;

function titleOf({ msuccessTitleMessege, ...step }: ProgressStep, { currency }: Bag): string {
  const { mcartConditionCount: count, mcartConditionAmount: amount } = step;
  return fillIn(msuccessTitleMessege, count || (amount ? currencyHelper(amount, currency) : ''));
}

/** Some of the bar is always full, so that it reads as one. */
function startOf(bag: Bag, stepCount: number, scale?: StartScale | null): number {
  const { type, attributes } = scale ?? {};
  const share =
    type === 'cartValue'
      ? bag.amount / readAmount(attributes?.maxValue)
      : bag.pieces / toInteger(attributes?.maxCount);
  return 10 + (Number.isFinite(share) ? (share * 100) / stepCount : 0);
}

/** How far a bag has come on a way with steps. */
export function describeSteps(steps: ProgressStep[], settings: ProgressSettings, bag: Bag) {
  const missing = steps.map((step) => missingFor(step, bag));
  const firstOpen = missing.findIndex((amount) => !(amount <= 0));
  const maxCompletedStep = firstOpen < 0 ? steps.length : firstOpen;
  const rest = roundToHundredths(missing[firstOpen] ?? 0);
  return {
    maxCompletedStep,
    checkpoints: steps.map((step, index) => ({
      status: (missing[index] ?? 0) <= 0 ? ('completed' as const) : ('not-completed' as const),
      title: titleOf(step, bag),
    })),
    headerMessage:
      firstOpen < 0
        ? (settings.finalSuccessTitleMessege ?? '')
        : fillIn(steps[firstOpen]?.mtitleMessege, Number.isNaN(rest) ? '' : String(rest)),
    completedPercentage:
      maxCompletedStep > 0
        ? (maxCompletedStep / steps.length) * 100
        : startOf(bag, steps.length, settings.mProgressBarCondition),
  };
}
