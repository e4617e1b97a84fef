/*
 * Draws an underlined row of an optional icon, a text and an arrow that can be pressed as one. The
 * same `text` is shown and, once translated, read out by screen readers.
 */
import { PlainPicture } from '@plovista/app/images/PlainPicture';
import { useTranslate } from '@plovista/app/theme/translations';
import {
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { CrossArrowSvg } from '../icons/CrossArrowSvg';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnText } from '../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

interface AboutUSContactButtonProps {
  text: string;
  onPress: () => void;
  /**
   * Applied after the button's own frame, so a margin or alignment given here wins over the
   * default one.
   */
  containerStyle?: StyleProp<ViewStyle>;
  /**
   * Stands before the text; without it the row begins with the text, and `iconStyle` has no
   * effect.
   */
  icon?: ImageSourcePropType;
  iconStyle?: StyleProp<ImageStyle>;
}

/** The underlined way on from a story. */
export function AboutUSContactButton({
  text,
  onPress,
  containerStyle,
  icon,
  iconStyle,
}: AboutUSContactButtonProps) {
  const translate = useTranslate();
  return (
    <GuardedTouchable
      onPress={onPress}
      activeOpacity={0.8}
      aria-label={translate(text)}
      hitSlop={12}
      style={[styles.frame, containerStyle]}
    >
      <View style={styles.line}>
        {icon && <PlainPicture source={icon} style={[styles.icon, iconStyle]} />}
        <HvnText face="medium">{text}</HvnText>
        <CrossArrowSvg />
      </View>
    </GuardedTouchable>
  );
}

/**
 * The line is a bottom border of the whole row, so it runs under the icon and the arrow as well as
 * the text.
 */
const styles = StyleSheet.create({
  frame: { alignSelf: 'flex-start', marginTop: spacing.md, marginHorizontal: spacing.md },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.mini,
    paddingBottom: 2,
    borderBottomWidth: 1,
    borderColor: color.primaryBlack,
  },
  icon: { width: 16, height: 16 },
});
