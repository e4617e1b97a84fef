import { useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import type { ActionRecord } from '@plovista/core/types';
import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';
import type { PlaceSettings } from '../pageExtension';

export interface Slide {
  id?: string;
  sliderTitle?: string;
  buttonText?: string;
  thumbnailImage?: { url?: string };
  plovistaAction?: { plovistaAction?: ActionRecord };
  sliderContainerStyle?: ViewStyle;
  dealThumbnailImageStyle?: ImageStyle;
  sliderTitleTextStyle?: TextStyle;
  buttonContainerStyle?: ViewStyle;
  buttonTextStyle?: TextStyle;
}

interface SliderSettings extends PlaceSettings {
  /** "stickyHeader" has it stay in view at the head of the page, anything else at the foot. */
  sliderType?: string;
  sliderList?: (Slide | null)[];
  /** Names the messages: under another name they are new ones. */
  contentKey?: string;
  /** After so many closes no message shows any more. */
  reloadCount?: number | string;
  hideCloseIcon?: unknown;
  closeIconColor?: string;
  closeIconBackgroundStyle?: ViewStyle;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'sticky-slider': SliderSettings;
  }
}

export const useSliderSettings = (): SliderSettings => useExtensionSettings('sticky-slider') ?? {};
