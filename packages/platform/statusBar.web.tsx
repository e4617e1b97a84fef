import { useEffect, useRef } from 'react';
import type { StatusBarProps } from './statusBar';

/** Colours the browser's own bars, where it lets a page do so. Browsers take the first tag, so the newest leads. */
export function StatusBar({ backgroundColor }: StatusBarProps): null {
  const tag = useRef<HTMLMetaElement>(null);
  useEffect(() => {
    const meta = document.createElement('meta');
    meta.name = 'theme-color';
    document.head.prepend(meta);
    tag.current = meta;
    return () => meta.remove();
  }, []);
  useEffect(() => {
    tag.current?.setAttribute('content', backgroundColor);
  }, [backgroundColor]);
  return null;
}
