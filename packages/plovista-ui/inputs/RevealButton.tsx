/*
 * Draws an eye button that asks its owner to show or hide a password; the owner keeps the state,
 * and icon and label name what a press will do.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { StyleSheet } from 'react-native';
import { AppTouchable } from '../touchable/AppTouchable';
import { hitArea } from '../touchable/hitArea';

export interface RevealButtonProps {
  isShown: boolean;
  /**
   * Gets the state that is wanted, the opposite of `isShown`.
   */
  onChange: (isShown: boolean) => void;
  color: string;
  size?: number;
}

/** Shows and hides what is typed into a password field. */
export function RevealButton({ isShown, onChange, color, size = 14 }: RevealButtonProps) {
  const translate = useTranslate();
  return (
    <AppTouchable
      testID="password-show"
      accessibilityLabel={translate(isShown ? 'Hide the text' : 'Show the text')}
      onPress={() => onChange(!isShown)}
      hitSlop={hitArea(size + 8, size + 8)}
      style={styles.button}
    >
      <Icon name={isShown ? 'eye-off' : 'eye'} size={size} color={color} />
    </AppTouchable>
  );
}

/**
 * The padding of 4 on each side is the 8 added for `hitArea`: an icon of 14 makes a button of 22.
 */
const styles = StyleSheet.create({ button: { padding: 4, marginEnd: 6 } });
