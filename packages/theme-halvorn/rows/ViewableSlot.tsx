import { useViewableItems } from '@plovista/app/page/useViewableItems';
import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { View } from 'react-native';

declare module '@plovista/core/state/pageState' {
  interface PageState {
    shouldLoadNextBlocks?: boolean;
  }
}

/** Tells the page's templates, as `shouldLoadNextBlocks`, whether the shopper has scrolled as far as this block. */
export function ViewableSlot({ clientId }: BlockViewProps) {
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  useViewableItems({
    clientId,
    enabled: true,
    visibilityListener: (isVisible) => setPageStateVar('shouldLoadNextBlocks', isVisible),
  });
  // Lists never count as visible what has no height.
  return <View style={{ height: 1 }} />;
}
