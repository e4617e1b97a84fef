import type { ReactNode } from 'react';

/** Everything below it knows which side a line starts on. A phone tells its views by itself. */
export const LayoutDirection = ({ children }: { children: ReactNode }) => children;
