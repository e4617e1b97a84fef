/*
 * Lists what can be configured for the bundle block and its sheet, and registers it under
 * 'pdp-bundle' in the core's extension settings. The hook reads that entry, and the components
 * supply their own defaults for what is unset.
 */
import { useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import type { PlaceSettings } from '../pageExtension';

interface BundleSettings extends PlaceSettings {
  blockTitle?: string;
  /**
   * Of unknown type, so it is read through isOn and not tested for truth directly.
   */
  hideBlockTitle?: unknown;
  /** The price of all stands after it. */
  buttonTitle?: string;
  buttonIconColor?: string;
  plusIconColor?: string;
  modalTitle?: string;
  hideModalTitle?: unknown;
  modalButtonTitle?: string;
  modalCloseIconColor?: string;
  selectIconColor?: string;
  modalButtonLoadingColor?: string;

  contentContainerStyle?: ViewStyle;
  blockTitleTextStyle?: TextStyle;
  ProductImageStyle?: ImageStyle;
  buttonStyle?: ViewStyle;
  buttonTitleStyle?: TextStyle;

  modalContentContainerStyle?: ViewStyle;
  modalTitleTextStyle?: TextStyle;
  modalCloseIconContainerStyle?: ViewStyle;
  modalProductContainerStyle?: ViewStyle;
  modalProductImageStyle?: ImageStyle;
  productTitleTextStyle?: TextStyle;
  salePriceTextStyle?: TextStyle;
  regularPriceTextStyle?: TextStyle;
  variantTitleTextStyle?: TextStyle;
  variantTextStyle?: TextStyle;
  variantTextContainerStyle?: ViewStyle;
  selectedVariantTextStyle?: TextStyle;
  selectedVariantContainerStyle?: ViewStyle;
  unavailableVariantTextStyle?: TextStyle;
  unavailableVariantContainerStyle?: ViewStyle;
  modalButtonTitleStyle?: TextStyle;
  modalButtonStyle?: ViewStyle;
}

/**
 * Merges with the core's interface, which gives useExtensionSettings its result type for this key
 * without a cast.
 */
declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'pdp-bundle': BundleSettings;
  }
}

/**
 * Without settings this is a new empty object at each call, so don't rely on its identity.
 */
export const useBundleSettings = (): BundleSettings => useExtensionSettings('pdp-bundle') ?? {};
