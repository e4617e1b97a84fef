import type { FilterSelection, SelectedValue } from '@plovista/shopify/data/fields/filters';
import isNil from 'lodash/isNil';

/** A value that a list is narrowed by, with the key of its filter. */
interface Choice {
  key: string;
  value: SelectedValue;
}

const choicesIn = (selection: FilterSelection): Choice[] =>
  Object.entries(selection).flatMap(([key, group]) =>
    Object.values(group ?? {}).map((value) => ({ key, value })),
  );

/** Two prices of the shopper's own. All other values are those that the service has listed. */
const isRange = ({ value }: Choice): boolean => !isNil(value.max);

const rangeText = ({ min, max }: SelectedValue): string =>
  [min, max].map((amount) => Number(amount ?? 0).toFixed(2)).join(':');

const isPrice = ({ key }: Choice): boolean => key.includes('price');

/** Listed prices such as "100-500", "*-500" and "1000-*" are asked for as "100:500", ":500" and "1000:". */
function serviceValue(choice: Choice): string {
  const { id = '' } = choice.value;
  return isPrice(choice) ? id.replace('-', ':').replace(/\*:|:\*/, ':') : id;
}

const pair = (name: string, value: string): string =>
  `${encodeURIComponent(name)}=${encodeURIComponent(value)}`;

/** What tells the service of a selection. The products and the filters want listed values marked in their own ways. */
export function describeSelection(selection: FilterSelection = {}, mark: '[]' | '[][]') {
  const choices = choicesIn(selection);
  return {
    pairs: choices.map((choice) =>
      isRange(choice)
        ? pair(`${choice.key}[]`, rangeText(choice.value))
        : pair(choice.key + mark, serviceValue(choice)),
    ),
    parameters: {
      pf_p_price_exclude_from_value:
        choices.some((choice) => isPrice(choice) && !isRange(choice)) || undefined,
    },
  };
}
