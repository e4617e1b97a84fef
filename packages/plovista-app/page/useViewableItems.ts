import { useContext, useEffect, useRef, useState } from 'react';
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
  const listener = useRef(visibilityListener);
  useEffect(() => {
    listener.current = visibilityListener;
  });
  useEffect(() => {
    if (!enabled) return;
    const items = Array.isArray(viewable) ? viewable : [];
    setIsVisible(Boolean(clientId) && items.some(({ item }) => item?.clientId === clientId));
  }, [viewable, enabled, clientId]);
  useEffect(() => listener.current(isVisible), [isVisible]);
}
