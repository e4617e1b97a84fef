import { Button } from '@plovista/ui/base/button/Button';
import { IconDisc } from '@plovista/ui/base/images/IconDisc';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

interface CodeLineProps {
  icon: string;
  iconColor: string;
  iconStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
  button: string;
  /** What screen readers say, where the button's own words tell too little. */
  buttonLabel?: string;
  buttonTextStyle?: TextStyle;
  loading?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** What there is to say of the bag's codes, and what can be done about it. */
export function CodeLine({ icon, iconColor, iconStyle, children, button, style, ...press }: CodeLineProps) {
  const { color } = usePvThemeState();
  return (
    <View style={[codeStyles.line, style]}>
      <IconDisc name={icon} color={iconColor} style={iconStyle} />
      <View style={codeStyles.texts}>{children}</View>
      <Button
        small
        status="white"
        loading={press.loading}
        onPress={press.onPress}
        accessibilityLabel={press.buttonLabel}
        fontColor={color.dark}
        __plovistaCustomStyles={{ text: press.buttonTextStyle }}
      >
        {button}
      </Button>
    </View>
  );
}

export const codeStyles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 8,
    backgroundColor: '#FFFFFF',
  },
  texts: { flex: 1 },
});
