import { readAmount } from '@plovista/core/appSettings/readers';
import { isOn } from '@plovista/core/switches';
import { writeText } from '@plovista/core/template/writeText';
import type { getCartFigures } from '@plovista/shopify/data/cart/shown/cartModel';
import { currencyHelper } from '@plovista/shopify/data/format/money';
import type { ProgressSettings } from './settings';

type Figures = Pick<
  ReturnType<typeof getCartFigures>,
  'totalQuantity' | 'cartTotalPrice' | 'cartSubTotalAmount'
>;

const whatIsMissing = (template: string, addValue: string): string =>
  writeText(template, { addValue }) || 'Parsing failed for afterTitle';

/** How far the bag is from its one target; nothing where none is set. */
export function measureTarget(settings: ProgressSettings, bag: Figures, currency?: string) {
  const countsPieces = settings.cartProgressBarCondition === 'cartCount';
  const target = readAmount(countsPieces ? settings.cartConditionCount : settings.cartConditionAmount);
  if (Number.isNaN(target)) return undefined;

  const value = isOn(settings.useCartSubTotal) ? bag.cartSubTotalAmount : bag.cartTotalPrice;
  const current = countsPieces ? (bag.totalQuantity ?? 0) : value;
  const write = (figure: number) =>
    countsPieces ? String(figure) : currencyHelper(figure.toFixed(2), currency);

  const isReached = current >= target;
  const {
    titleMessege = 'Add {{addValue}} more to reach your target!',
    successTitleMessege = 'Target achieved!',
  } = settings;
  return {
    isReached,
    percent: isReached ? 100 : (current / target) * 100,
    message: isReached ? successTitleMessege : whatIsMissing(titleMessege, write(target - current)),
    target: write(target),
  };
}
