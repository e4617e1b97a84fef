import { whenIdle } from '@plovista/platform/idle';
import { useEffect, useState } from 'react';

/** True once the screen transition that brought the caller has ended. */
export function useIsMounted(): boolean {
  const [isMounted, setIsMounted] = useState(false);
  useEffect(() => whenIdle(() => setIsMounted(true)), []);
  return isMounted;
}
