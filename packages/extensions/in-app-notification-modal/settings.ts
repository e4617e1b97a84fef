import { useExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import type { ActionRecord } from '@plovista/core/types';
import type { TextStyle, ViewStyle } from 'react-native';
import type { PlaceSettings } from '../pageExtension';

export interface NoticeSettings extends PlaceSettings {
  /** Names the notice: one of another name is a new one. */
  contentKey?: string;
  /** How many openings of the page "Remind Me Later" skips. */
  remindCount?: number | string;
  deActivateModal?: unknown;
  image?: { url?: string; meta?: { width?: number; height?: number } };
  modalRadius?: number | string;
  hidePrimaryButton?: unknown;
  buttonTitle?: string;
  plovistaAction?: { plovistaAction?: ActionRecord };
  closeIconColor?: string;
  closeIconBackgroundStyle?: ViewStyle;
  buttonStyle?: ViewStyle;
  buttonTitleStyle?: TextStyle;
  remindMeButtonStyle?: ViewStyle;
  remindMeButtonTitleStyle?: TextStyle;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'in-app-notification-modal': NoticeSettings;
  }
}

export const useNoticeSettings = (): NoticeSettings =>
  useExtensionSettings('in-app-notification-modal') ?? {};
