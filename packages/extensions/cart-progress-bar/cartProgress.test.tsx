import { renderOnPage } from '@plovista/app/testing/onPage';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { screen } from '@testing-library/react-native';
import { CartProgressBar } from './CartProgressBar';
import { describeSteps } from './describeSteps';
import type { ProgressSettings } from './settings';

interface Bag {
  total?: string;
  pieces?: number;
  saved?: string;
}

const money = (amount: string) => ({ amount, currencyCode: 'INR' });

function draw(settings: ProgressSettings, { total = '0', pieces = 0, saved = '0' }: Bag = {}) {
  const id = 'cart-progress-bar';
  appPluginStoreApi().setState({ plugins: { [id]: { id, settings: { ...settings } } } });
  const blockData = {
    totalQuantity: pieces,
    estimatedCost: { totalAmount: money(total) },
    lines: { nodes: [] },
    discountAllocations: [{ discountedAmount: money(saved), discountApplication: {} }],
  };
  renderOnPage(<CartProgressBar />, { blockData });
}

const pieces = {
  cartProgressBarCondition: 'cartCount',
  cartConditionCount: '3',
  titleMessege: '{{addValue}} more, {{addValue}}',
};
const value = { cartConditionAmount: '1000' };
const reduced = { total: '950', saved: '50' };

test.each<[string, ProgressSettings, Bag, number, string[]]>([
  ['pieces', pieces, { pieces: 2 }, 67, ['1 more, 1', '3']],
  ['a value', value, { total: '750' }, 75, ['Add INR 250.00 more to reach your target!', 'INR 1000.00']],
  ['a value before savings', value, reduced, 100, ['Target achieved!']],
  ['a value after them', { ...value, useCartSubTotal: true, titleMessege: 'More' }, reduced, 95, ['More']],
  ['a target of nothing', { cartConditionAmount: 0 }, {}, 100, ['Target achieved!']],
  ['a faulty text', { ...value, titleMessege: '{{a.b}}' }, {}, 0, ['Parsing failed for afterTitle']],
])('one target, %s', (_, settings, bag, percent, texts) => {
  draw(settings, bag);
  expect(screen.getByRole('progressbar').props['aria-valuenow']).toBe(percent);
  for (const text of texts) expect(screen.getByText(text)).toBeVisible();
});

test.each([{}, { enableMultipleCondition: true }])('without a target there is no bar: %j', (settings) => {
  draw(settings, { total: '900' });
  expect(screen.toJSON()).toBeNull();
});

const steps = ['1000', '2000', '3000'].map((mcartConditionAmount) => ({
  mcartConditionAmount,
  mtitleMessege: `{{addValue}} to ${mcartConditionAmount}, {{addValue}}`,
  msuccessTitleMessege: 'From {{addValue}}',
}));
const scale = { mProgressBarCondition: { type: 'cartValue', attributes: { maxValue: '1000' } } };
const byCount = [
  { mcartConditionCount: '3', mtitleMessege: '{{addValue}} more' },
  { mtitleMessege: 'Never' },
];

test.each<[string, typeof byCount, ProgressSettings, number, number, string, number, number]>([
  ['before the first', steps, scale, 600, 1, '400 to 1000, {{addValue}}', 0, 30],
  ['before the first, without a scale', steps, {}, 600, 1, '400 to 1000, {{addValue}}', 0, 10],
  ['before the last', steps, scale, 2500.5, 1, '499.5 to 3000, {{addValue}}', 2, 66.7],
  ['after the last', steps, { finalSuccessTitleMessege: 'All' }, 3000, 1, 'All', 3, 100],
  ['by number', byCount, {}, 9000, 1, '2 more', 0, 10],
  ['a step that nothing leads to', byCount, {}, 0, 3, 'Never', 1, 50],
])('steps, %s', (_, way, settings, amount, count, headerMessage, maxCompletedStep, percent) => {
  const progress = describeSteps(way, settings, { amount, pieces: count, currency: 'INR' });
  expect(progress).toMatchObject({ headerMessage, maxCompletedStep });
  expect(progress.completedPercentage).toBeCloseTo(percent, 1);
  const reached = progress.checkpoints.filter(({ status }) => status === 'completed');
  expect(reached).toHaveLength(maxCompletedStep);
});

test('the steps stand below the bar', () => {
  draw({ enableMultipleCondition: true, coupons: steps }, { total: '2500' });
  expect(screen.getByText('500 to 3000, {{addValue}}')).toBeVisible();
  expect(screen.getAllByText(/^From INR \d000$/)).toHaveLength(3);
});
