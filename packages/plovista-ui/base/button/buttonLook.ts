import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { paletteColor } from '../theme/paletteColor';
import type { Styles } from '../theme/styles';

export interface ButtonLookProps {
  /** An entry of the palette, which colours the button. */
  status?: string;
  /** Border and text in the colour of `status`, on no ground. */
  outline?: boolean;
  small?: boolean;
  /** A little lower than usual. */
  baseSize?: boolean;
  /** Looks like an underlined link in a text. */
  link?: boolean;
  /** As wide as there is room. */
  block?: boolean;
  disabled?: boolean;
  fontColor?: string;
  /** `text` reaches the label only beside a `fontColor`; its colour is always that of the spinner. */
  __plovistaCustomStyles?: { container?: StyleProp<ViewStyle>; text?: TextStyle };
}

export interface ButtonLook {
  box: ViewStyle;
  label: TextStyle;
  spinnerColor: string;
  /** The font size for what stands before and after the label. */
  accessorySize: number;
}

type Tokens = Pick<Styles, 'color' | 'spacing' | 'font' | 'fonts'>;

/** The look of the kits' buttons. Later rules win over earlier ones. */
export function buttonLook({ color, spacing, font, fonts }: Tokens, props: ButtonLookProps): ButtonLook {
  const { status, outline, small, baseSize, link, block, disabled, fontColor } = props;
  const statusColor = paletteColor(color, status);
  const isPale = status === 'light' || status === 'white';

  const box: ViewStyle = {
    borderRadius: spacing.small,
    backgroundColor: color.primary,
    padding: spacing.md,
    borderWidth: 1,
    borderColor: 'transparent',
  };
  let label: TextStyle = { ...fonts.buttonText, color: color.white };
  let spinnerColor = color.white;

  if (baseSize) box.padding = spacing.base;
  if (small) {
    box.borderRadius = spacing.mini;
    box.padding = spacing.small;
    label = { ...fonts.smallButtonText, color: color.white };
  }
  if (block) box.width = '100%';
  if (statusColor) {
    box.backgroundColor = outline ? 'transparent' : statusColor;
    if (outline || !small) box.borderColor = statusColor;
    if (outline) {
      label.color = statusColor;
      spinnerColor = statusColor;
    }
    if (isPale) {
      label.color = color.dark;
      spinnerColor = color.demiDark;
    }
  }
  if (disabled === true) label.opacity = 0.6;
  if (link) {
    box.padding = 0;
    box.borderWidth = 0;
    box.backgroundColor = 'transparent';
    label.color = statusColor ?? color.dark;
    label.textDecorationLine = 'underline';
    // A link stands on the page's own ground, where the white of other buttons is not seen.
    spinnerColor = label.color;
  }

  const text = props.__plovistaCustomStyles?.text;
  if (fontColor) label = { ...label, color: fontColor, ...text };
  if (typeof text?.color === 'string') spinnerColor = text.color;
  return { box, label, spinnerColor, accessorySize: small ? font.size.small : font.size.lg };
}
