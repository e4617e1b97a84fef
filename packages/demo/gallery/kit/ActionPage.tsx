import { BlockScreen } from '@plovista/app/screens/BlockScreen';
import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';

/** The page that an action opens, with its own data, in the block's place. */
export const ActionPage = ({ attributes: { action } }: BlockViewProps<{ action?: ActionRecord }>) => (
  <BlockScreen route={{ name: 'ModalScreen', params: { action } }} />
);
