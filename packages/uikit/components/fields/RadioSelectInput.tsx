import type { BlockViewProps } from '@plovista/app/types';
import { entriesOf } from '@plovista/core/template/toList';
import { Radio, type RadioItem } from '../../selection/Radio';

/** One of several, for the eye alone: no form keeps it. */
export const RadioSelectInput = ({
  attributes: { options },
}: Pick<BlockViewProps<{ options?: RadioItem[] }>, 'attributes'>) => (
  <Radio radio_items={entriesOf(options)} />
);
