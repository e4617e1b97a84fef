import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { paletteColor } from '../base/theme/paletteColor';
import { styles as tokens } from '../base/theme/styles';
import { ThemeText } from '../text/ThemeText';
import { Caption, type CaptionProps } from './Caption';
import { TextBox, type TextBoxProps } from './TextBox';

export interface FieldStyles {
  main_container?: StyleProp<ViewStyle>;
  container?: StyleProp<ViewStyle>;
  icon?: StyleProp<TextStyle>;
  input_text?: StyleProp<TextStyle>;
  floating_label?: StyleProp<ViewStyle>;
  floating_label_text?: StyleProp<TextStyle>;
  caption_text?: StyleProp<TextStyle>;
}

export interface BoxedFieldProps
  extends Omit<TextBoxProps, 'iconColor' | 'iconStyle' | 'style' | 'textStyle' | 'children'>,
    Pick<CaptionProps, 'caption' | 'captionIcon'> {
  /** An entry of the palette. */
  status?: string;
  /** Whether there is room above and below it. */
  isRoomy?: boolean;
  /** Of its glyphs, while it has no status. */
  glyphColor?: string;
  __plovistaCustomStyles?: FieldStyles;
}

const { color } = tokens;

/** A boxed field, whose label moves onto the border once it has been used. */
export function BoxedField({
  label,
  status,
  caption,
  captionIcon,
  isRoomy = true,
  glyphColor = color.demiDark,
  __plovistaCustomStyles: custom = {},
  editable = true,
  onFocus,
  ...field
}: BoxedFieldProps) {
  const [wasUsed, setWasUsed] = useState(false);
  const statusColor = paletteColor(color, status);
  return (
    <View style={[isRoomy && styles.room, custom.main_container]}>
      <TextBox
        {...field}
        label={label}
        iconColor={editable ? (statusColor ?? glyphColor) : color.grey}
        iconStyle={custom.icon}
        style={[
          styles.box,
          { borderColor: statusColor ?? color.demiDark },
          !editable && styles.readOnlyBox,
          custom.container,
        ]}
        textStyle={[!editable && styles.readOnlyText, custom.input_text]}
        onFocus={(event) => {
          setWasUsed(true);
          onFocus?.(event);
        }}
        editable={editable}
      >
        {wasUsed && label ? (
          <View style={[styles.label, custom.floating_label]}>
            <ThemeText size="sm" color={statusColor ?? color.dark} style={custom.floating_label_text}>
              {label}
            </ThemeText>
          </View>
        ) : null}
      </TextBox>
      <Caption
        caption={caption}
        captionIcon={captionIcon}
        color={statusColor ?? color.dark}
        fontSize={tokens.font.size.nano}
        style={custom.caption_text}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  room: { paddingTop: 12, marginBottom: 12 },
  box: { height: 50, borderWidth: 1, borderRadius: tokens.spacing.nano },
  readOnlyBox: { backgroundColor: color.light, borderColor: color.grey },
  readOnlyText: { color: color.grey },
  label: {
    position: 'absolute',
    top: -11,
    start: 8,
    paddingHorizontal: 4,
    backgroundColor: '#FFFFFF',
    pointerEvents: 'none',
  },
});
