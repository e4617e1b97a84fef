import type { RefObject } from 'react';

/** A list of any kind, as its ref gives it. */
export type PlacedList = RefObject<{ getScrollableNode(): unknown } | null>;

/** Keeps a list at its place while another screen covers it. On a phone it stays there by itself. */
export const useListPlace = (_list: PlacedList): void => {};
