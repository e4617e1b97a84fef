import { usePageState, usePageStateApi } from '@plovista/core/state/pageState';
import { type RefObject, useEffect } from 'react';
import type { GestureResponderEvent, View } from 'react-native';

interface Place {
  left: number;
  top: number;
  width: number;
  height: number;
}

declare module '@plovista/core/state/pageState' {
  interface PageState {
    /** Whether the sheet shows sizes. */
    showSaleSizeModal?: boolean;
    /** Whether it shows kinds of garment. */
    showSaleCategoryModal?: boolean;
    /** Where the chips stand on the screen while the sheet lies over them. */
    saleChipPlaces?: Partial<Record<SheetFlag, Place>>;
  }
}

export type SheetFlag = 'showSaleSizeModal' | 'showSaleCategoryModal';
const flags: SheetFlag[] = ['showSaleSizeModal', 'showSaleCategoryModal'];

/** A chip opens the sheet with what is its own, turns an open one into that, and closes its own again. */
export function usePressChip() {
  const pageState = usePageStateApi();
  return (flag: SheetFlag) => {
    const page = pageState.getState();
    const other = flags.find((one) => one !== flag) ?? flag;
    page.setPageState({ [flag]: page[flag] !== true, [other]: false });
  };
}

/** Notes the place of a chip whenever the sheet opens. */
export function useChipPlace(flag: SheetFlag, chip: RefObject<View | null>): void {
  const pageState = usePageStateApi();
  const isSheetOpen = usePageState((state) => flags.some((one) => state[one] === true));
  useEffect(() => {
    if (!isSheetOpen) return;
    chip.current?.measureInWindow((left, top, width, height) => {
      const { saleChipPlaces, setPageState } = pageState.getState();
      setPageState({ saleChipPlaces: { ...saleChipPlaces, [flag]: { left, top, width, height } } });
    });
  }, [isSheetOpen, flag, chip, pageState]);
}

/** The chip that is seen through the dim layer where it was pressed. */
export function useChipAt(): (press: GestureResponderEvent) => SheetFlag | undefined {
  const pageState = usePageStateApi();
  return ({ nativeEvent: { pageX, pageY } }) => {
    const { saleChipPlaces = {} } = pageState.getState();
    return flags.find((flag) => {
      const { left = 0, top = 0, width = 0, height = 0 } = saleChipPlaces[flag] ?? {};
      return pageX >= left && pageX < left + width && pageY >= top && pageY < top + height;
    });
  };
}
