import { useTranslate } from '@plovista/app/theme/translations';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from './GuardedTouchable';
import { HvnText } from './HvnText';

const { color, spacing } = HvnStyleTokens;

export interface HvnButtonProps {
  title: string;
  onPress?: () => void;
  loading?: boolean;
  disabled?: boolean;
  /** Laid over the box, the title and the control around both. */
  container?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  mainContainer?: StyleProp<ViewStyle>;
}

/** With this title a button looks its own way. */
export const soldOutTitle = 'YOUR SIZE IS OUT OF STOCK';

/** Long enough for the second tap of those who tap twice. Whatever takes longer switches the button off meanwhile. */
const secondTapTime = 350;

/** The theme's filled button. */
export function HvnButton({
  title,
  onPress,
  loading = false,
  disabled = false,
  container,
  textStyle,
  mainContainer,
}: HvnButtonProps) {
  const translate = useTranslate();
  const isSoldOut = title === soldOutTitle;
  const ink = disabled && !isSoldOut ? color.black : color.white;
  return (
    <GuardedTouchable
      onPress={onPress}
      childDisable={disabled}
      guardTime={secondTapTime}
      style={mainContainer}
      aria-label={translate(title)}
      aria-busy={loading}
    >
      <View style={[styles.box, container, disabled && (isSoldOut ? styles.soldOut : styles.disabled)]}>
        {loading ? (
          <ActivityIndicator size="small" color={ink} />
        ) : (
          <HvnText
            size="semi"
            color="white"
            numberOfLines={1}
            adjustsFontSizeToFit
            style={[textStyle, disabled && { color: ink }]}
          >
            {title}
          </HvnText>
        )}
      </View>
    </GuardedTouchable>
  );
}

const styles = StyleSheet.create({
  box: {
    height: spacing.xxl,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing.base,
    borderRadius: spacing.md,
    borderWidth: 1,
    borderColor: color.bgBlack,
    backgroundColor: color.primaryBlack,
  },
  disabled: { borderWidth: 0, backgroundColor: '#d8d8d8' },
  soldOut: { borderWidth: 0, backgroundColor: '#a6a6a6' },
});
