import { applyFilters } from '@plovista/core/hooks/bus';
import { type ComponentType, useState } from 'react';

/** The way in by another service, which a plug-in offers. */
export interface SocialButton {
  name: string;
  component: ComponentType;
}

/** What plug-ins offered when the screen opened. */
export function useSocialButtons(): SocialButton[] {
  const [buttons] = useState(() => applyFilters<SocialButton[]>('social-login-buttons', []));
  return buttons;
}
