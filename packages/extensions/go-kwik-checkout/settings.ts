import type { UnknownRecord } from '@plovista/core/types';
import { createSettingsHolder } from '../settingsHolder';

export interface GoKwikSettings {
  /** With "production" shoppers pay in earnest, with anything else in the sandbox. */
  environment: string;
  /** The shop at the service. */
  mid: string;
  /** What else the page is told. */
  config: UnknownRecord;
  /** Shoppers stay in the page when it comes to the shop's home page. */
  disable_opening_home: boolean;
  /** Minutes, whatever the name says. */
  utm_session_timeout_in_seconds: string;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'go-kwik-checkout': Partial<GoKwikSettings>;
  }
}

/** Links report their campaign while other plug-ins are still being activated. */
export const holder = createSettingsHolder<GoKwikSettings>();
