import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { ViewableItemContext } from './listContexts';

/** Tells a block whether the list of its page shows it, once at first and then at each change. */
export function useViewableItems({
  clientId,
  visibilityListener,
  enabled,
}: {
  clientId?: string;
  visibilityListener: (isVisible: boolean) => void;
  enabled: boolean;
}): void {
  const viewable = useContext(ViewableItemContext);
  const [isVisible, setIsVisible] = useState(false);
  const tell = useEffectEvent((visible: boolean) => void visibilityListener(visible));
  useEffect(() => {
    if (!enabled) return;
    const items = Array.isArray(viewable) ? viewable : [];
    setIsVisible(Boolean(clientId) && items.some(({ item }) => item?.clientId === clientId));
  }, [viewable, enabled, clientId]);
  useEffect(() => tell(isVisible), [isVisible]);
}
