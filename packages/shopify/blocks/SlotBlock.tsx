import { useFresh } from '@plovista/core/hooks/drawing';
import { readRegistry } from '@plovista/core/registries/registry';
import type { UnknownRecord } from '@plovista/core/types';

export interface SlotBlockProps extends UnknownRecord {
  slotId: string;
}

/** Draws what plug-ins have put into a named place of a product card or page. They get the other properties. */
export function SlotBlock({ slotId, ...props }: SlotBlockProps) {
  const slots = useFresh(() => readRegistry('slot-block'));
  const components = slots[slotId] ?? [];
  return components.map((Component, index) => <Component key={index} {...props} />);
}
