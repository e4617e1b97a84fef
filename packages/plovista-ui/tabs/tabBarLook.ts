import type { ViewStyle } from 'react-native';

export interface TabBarAttributes {
  /** Tabs are as wide as their labels; otherwise they share the width. */
  scrollable?: boolean;
  /** Of what marks the open tab. */
  themeColor?: string;
  bgColor?: string;
  /** The open tab is a filled button in place of an underlined word. */
  buttonTab?: boolean;
}

interface TabBarLook {
  view?: ViewStyle;
  bar: ViewStyle;
  content?: ViewStyle;
  tab?: ViewStyle;
  indicator: ViewStyle;
  /** Of the open tab's label. */
  activeColor: string;
}

export function tabBarLook({
  scrollable = false,
  themeColor = '#1B1B1B',
  bgColor = '#F9F9F9',
  buttonTab = false,
}: TabBarAttributes): TabBarLook {
  const tab: ViewStyle | undefined = scrollable ? { width: 'auto' } : undefined;
  const background = bgColor ? { backgroundColor: bgColor } : {};
  if (!buttonTab) {
    return {
      bar: background,
      tab,
      indicator: { borderTopLeftRadius: 8, borderTopRightRadius: 8, backgroundColor: themeColor },
      activeColor: '#231F20',
    };
  }
  return {
    view: { borderRadius: 10, overflow: 'hidden' },
    bar: { ...buttonBar, ...background },
    content: { height: 48 },
    tab,
    indicator: { height: '100%', borderRadius: 10, backgroundColor: themeColor },
    activeColor: '#F8F6F2',
  };
}

const buttonBar: ViewStyle = {
  margin: 12,
  borderWidth: 1,
  borderRadius: 10,
  borderColor: '#CCCCCC',
  backgroundColor: '#F1F1F1',
  overflow: 'hidden',
};
