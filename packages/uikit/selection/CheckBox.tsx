import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { useFollowing } from '@plovista/core/state/useFollowing';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { AppTouchable } from '@plovista/ui/base/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

export interface CheckBoxProps {
  label?: ReactNode;
  /** Ticked when this or `checkedStatus` is true. */
  value?: boolean;
  checkedStatus?: boolean;
  onValueChange?: (isTicked: boolean) => void;
  activeColor?: string;
  small?: boolean;
  noMargin?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  labelStyles?: StyleProp<TextStyle>;
  testId?: string;
}

/** A yes or no, which shows a press at once and then follows its owner. */
export function CheckBox({
  label,
  value = false,
  checkedStatus = false,
  onValueChange,
  activeColor,
  small = false,
  noMargin = false,
  containerStyle,
  labelStyles,
  testId,
}: CheckBoxProps) {
  const translate = useTranslate();
  const { color, font, spacing } = usePvThemeState();
  const [isTicked, setIsTicked] = useFollowing(checkedStatus || value);
  const active = activeColor ?? color.success;
  const look = isTicked
    ? { backgroundColor: active, borderColor: active }
    : { backgroundColor: color.white, borderColor: color.demiDark };
  const size = small ? 18 : 20;

  const press = () => {
    setIsTicked(!isTicked);
    onValueChange?.(!isTicked);
  };
  return (
    <AppTouchable
      testId={testId}
      accessibilityRole="checkbox"
      accessibilityLabel={typeof label === 'string' ? translate(label) : undefined}
      aria-checked={isTicked}
      onPress={press}
      hitSlop={hitArea(size)}
      style={[styles.line, { marginBottom: noMargin ? 0 : spacing.base }, containerStyle]}
    >
      <View style={[styles.box, look, { width: size, height: size }]}>
        <Icon name="check" size={small ? font.size.small : font.size.md} color={color.white} />
      </View>
      <PlovistaText style={[styles.label, labelStyles]}>{label}</PlovistaText>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    marginEnd: 10,
    borderWidth: 1,
    borderRadius: 4,
  },
  label: { flexShrink: 1 },
});
