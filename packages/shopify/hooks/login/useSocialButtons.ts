import { applyFilters } from '@plovista/core/hooks/bus';
import { type ComponentType, useState } from 'react';

/** The way in by another service, which a plug-in offers. */
export interface SocialButton {
  name: string;
  component: ComponentType;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'social-login-buttons': (buttons: SocialButton[]) => SocialButton[];
  }
}

/** What plug-ins offered when the screen opened. */
export function useSocialButtons(): SocialButton[] {
  const [buttons] = useState(() => applyFilters('social-login-buttons', []));
  return buttons;
}
