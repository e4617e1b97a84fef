/*
 * Draws a round icon button whose visible disc sits centred in a touch area of its own size. There
 * is no text on screen, so the label is what names the button to a screen reader.
 */
import { BaseTouchable } from '@plovista/app/ui/BaseTouchable';
import { Icon } from '@plovista/app/ui/Icon';
import { StyleSheet, View } from 'react-native';
import { colors, touchSize } from './look';

interface IconDiscProps {
  iconName: string;
  label: string;
  onPress: () => void;
  isChosen?: boolean;
}

/** A small button on a picture. */
export function IconDisc({ iconName, label, onPress, isChosen = false }: IconDiscProps) {
  return (
    <BaseTouchable accessibilityLabel={label} onPress={onPress} style={styles.button}>
      <View style={[styles.disc, isChosen && styles.chosen]}>
        <Icon name={iconName} size={16} color={isChosen ? colors.white : colors.ink} />
      </View>
    </BaseTouchable>
  );
}

/**
 * The radius of 17 is half of 34, which makes the disc a circle.
 */
const styles = StyleSheet.create({
  button: { width: touchSize, height: touchSize, alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
  },
  chosen: { backgroundColor: colors.clay },
});
