import { useState } from 'react';
import type { SheetButton } from './SheetBar';

type Sheet = 'filter' | 'sort';

interface SheetSettings {
  show_filter?: unknown;
  show_sort?: unknown;
}

/** Which of the two sheets is open, and the buttons that open those that the page wants. */
export function useSheets(
  { show_filter, show_sort }: SheetSettings,
  looks: Record<Sheet, Pick<SheetButton, 'label' | 'icon'>>,
) {
  const [openSheet, setOpenSheet] = useState<Sheet>();
  const isWanted = { filter: Boolean(show_filter), sort: Boolean(show_sort) };
  const sheets: Sheet[] = ['filter', 'sort'];
  const buttons = sheets
    .filter((sheet) => isWanted[sheet])
    .map((sheet): SheetButton => ({ ...looks[sheet], onPress: () => setOpenSheet(sheet) }));
  return { openSheet, close: () => setOpenSheet(undefined), buttons };
}
