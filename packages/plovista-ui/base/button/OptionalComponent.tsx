import type { ComponentType, ReactNode } from 'react';

/** What stands beside a button's text fits its height to that of the text. */
export interface AccessoryProps {
  size: number;
}

export interface OptionalComponentProps extends AccessoryProps {
  component?: ComponentType<AccessoryProps>;
  fallback?: ReactNode;
}

/** Draws the component that a caller may bring. */
export const OptionalComponent = ({
  component: Component,
  fallback = null,
  ...props
}: OptionalComponentProps) => (Component ? <Component {...props} /> : fallback);
