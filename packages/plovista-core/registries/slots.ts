import type { ComponentType } from 'react';
import { addFilter } from '../hooks/bus';
import type { Registration, Registry } from './registry';

declare module '../hooks/points' {
  interface Filters {
    /** The components of each place. */
    'slot-block': Registration<ComponentType[]>;
  }
}

/** Adds a component to a named place of a page; a place draws its components by priority, then as they came. */
export function insertToSlot(slotName: string, component: ComponentType, priority?: number): void {
  const append = (slots: Registry<ComponentType[]>) => {
    slots[slotName] = [...(slots[slotName] ?? []), component];
    return slots;
  };
  addFilter('slot-block', 'namespace', append, priority);
}
