// What the benchmarks use of modules that come without types.
declare module 'react-dom' {
  export function flushSync(change: () => void): void;
}

declare module 'react-dom/client' {
  import type { ReactNode } from 'react';
  export function createRoot(element: Element): { render(node: ReactNode): void; unmount(): void };
}

declare module '*/browser.mjs' {
  export function needBrowser(): Promise<string>;
}
