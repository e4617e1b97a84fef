import { useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import type { PlaceSettings } from '../pageExtension';

export interface DealSettings extends PlaceSettings {
  /** When the deal ends. */
  countdownTimer?: string;
  /** The tag of the products that it is for. */
  productTag?: string;
  offerPercentage?: number | string;
  /** The discount code that a claim applies. */
  appCoupon?: string;
  dealTitle?: string;
  dealThumbnailIcon?: { url?: string };
  timerMessage?: string;
  descriptionText?: string;

  contentContainerStyle?: ViewStyle;
  dealTitleStyle?: TextStyle;
  dealThumbnailIconStyle?: ImageStyle;
  percentageContainerStyle?: ViewStyle;
  percentageTextStyle?: TextStyle;
  priceTextStyle?: TextStyle;
  timerContainerStyle?: ViewStyle;
  timerMessageStyle?: TextStyle;
  timerStyle?: TextStyle;
  descriptionTextStyle?: TextStyle;
  claimButtonContainerStyle?: ViewStyle;
  claimButtonTextStyle?: TextStyle;
  claimedButtonContainerStyle?: ViewStyle;
  claimedButtonTextStyle?: TextStyle;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'countdown-timer': DealSettings;
  }
}

export const useDealSettings = (): DealSettings => useExtensionSettings('countdown-timer') ?? {};
