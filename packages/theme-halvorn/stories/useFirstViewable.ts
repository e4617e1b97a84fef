import { useState } from 'react';
import type { ViewabilityConfig, ViewToken } from 'react-native';

/** The place of the first item that the shopper has before him, if he has one, and what their list needs to tell it. */
export function useFirstViewable(config: ViewabilityConfig, start?: number) {
  const [index, setIndex] = useState(start);
  // A list accepts no others later on.
  const [viewability] = useState(() => ({
    viewabilityConfig: config,
    onViewableItemsChanged: ({ viewableItems }: { viewableItems: ViewToken[] }) =>
      setIndex(viewableItems[0]?.index ?? undefined),
  }));
  return [index, viewability] as const;
}
