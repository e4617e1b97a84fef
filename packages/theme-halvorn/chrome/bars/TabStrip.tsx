import type { TabBarLook } from '@plovista/app/tabs/useTabBlocks';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';

interface TabStripProps extends Pick<TabBarLook, 'tabBackgroundColor' | 'customTabStyles'> {
  children: ReactNode;
}

export function TabStrip({ tabBackgroundColor = 'white', customTabStyles, children }: TabStripProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      accessibilityRole="tablist"
      style={[
        styles.strip,
        { backgroundColor: tabBackgroundColor, paddingBottom: Math.max(bottom, 8) },
        customTabStyles,
      ]}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    paddingTop: 6,
    borderTopWidth: 1,
    borderColor: HvnStyleTokens.color.brightGray,
  },
});
