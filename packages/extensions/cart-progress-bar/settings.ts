import { useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import type { TextStyle, ViewStyle } from 'react-native';
import type { PlaceSettings } from '../pageExtension';

/** A step on the way, reached with a value of the bag or, where it has none, with a number of pieces. */
export interface ProgressStep {
  mcartConditionAmount?: string;
  mcartConditionCount?: string;
  /** What the shopper reads while it is the next one. */
  mtitleMessege?: string;
  /** What stands at its checkpoint. */
  msuccessTitleMessege?: string;
}

/** How full the bar is before the first step. */
export interface StartScale {
  type?: string;
  attributes?: { maxValue?: number | string; maxCount?: number | string };
}

export interface ProgressSettings extends PlaceSettings {
  /** Steps in place of one target. */
  enableMultipleCondition?: unknown;
  /** "cartCount" counts pieces. */
  cartProgressBarCondition?: string;
  cartConditionAmount?: number | string;
  cartConditionCount?: number | string;
  useCartSubTotal?: unknown;
  titleMessege?: string;
  successTitleMessege?: string;
  progressSuccessFill?: string;
  iconColor?: string;
  coupons?: (ProgressStep | null)[];
  mProgressBarCondition?: StartScale;
  finalSuccessTitleMessege?: string;
  checkIconColor?: string;
  checkIconColorDefault?: string;
  ContainerStyle?: ViewStyle;
  progressBarBackgroundStyle?: ViewStyle;
  progressBarFillStyle?: ViewStyle;
  progressBarFillSuccessStyle?: ViewStyle;
  checkIconBackgroundStyle?: ViewStyle;
  checkpointTextStyle?: TextStyle;
  checkpointTextCompletedStyle?: TextStyle;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'cart-progress-bar': ProgressSettings;
  }
}

export const useProgressSettings = (): ProgressSettings => useExtensionSettings('cart-progress-bar') ?? {};
