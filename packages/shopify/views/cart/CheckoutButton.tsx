import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import type { CartBarAttributes } from './cartBar';
import { SolidCartBar } from './SolidCartBar';
import { SplitCartBar } from './SplitCartBar';

export interface CheckoutButtonAttributes extends CartBarAttributes {
  /** "type-2" has a button beside the amounts; all others are one button. */
  type?: string;
  plovistaAction?: ActionRecord;
}

interface CheckoutButtonProps
  extends Pick<BlockViewProps<CheckoutButtonAttributes>, 'attributes' | 'onAction' | 'clientId'> {
  t?: unknown;
}

/** The bar below a bag: how many pieces, what they come to, and the way on. */
export function CheckoutButton({ attributes, onAction, clientId = '', t }: CheckoutButtonProps) {
  const Bar = attributes.type === 'type-2' ? SplitCartBar : SolidCartBar;
  const press = async () => onAction?.({ ...attributes.plovistaAction, onAction, t });
  return <Bar {...attributes} clientId={clientId} onPress={press} />;
}
