import type { ImageStyle, TextStyle, ViewStyle } from 'react-native';

export interface BasicTabsAttributes {
  title?: string;
  hideTitle?: boolean;
  /** Each entry is a tab, which shows all inner blocks over the entry. Without it each inner block is a tab. */
  customData?: unknown[];
  /** Where an entry has its label. */
  customDataTabTitle?: string;
  /** The space between two tabs. */
  gap?: number | string;
  titleIconSize?: number | string;
  blockContainerStyle?: ViewStyle;
  blockTitleTextStyle?: TextStyle;
  tabContainerStyle?: ViewStyle;
  dataContainerStyle?: ViewStyle;
  activeTabStyle?: ViewStyle;
  defaultTabStyle?: ViewStyle;
  activeTabTextStyle?: TextStyle;
  defaultTabTextStyle?: TextStyle;
  itemSeparatorStyle?: ViewStyle;
  titleIconStyle?: ImageStyle;
  titleIconActiveStyle?: ImageStyle;
}
