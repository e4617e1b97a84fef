/*
 * Draws a small pressable label with an optional icon, used both for plain actions and for choices
 * that are on or off. A chosen chip swaps its colours, paper on ink in place of ink on ivory, and
 * choiceState turns isChosen into props for the touchable.
 */
import { BaseText } from '@plovista/app/ui/BaseText';
import { BaseTouchable } from '@plovista/app/ui/BaseTouchable';
import { Icon } from '@plovista/app/ui/Icon';
import { choiceState } from '@plovista/ui/selection/choiceState';
import { StyleSheet } from 'react-native';
import { colors, touchSize } from './look';

interface ChipProps {
  label: string;
  onPress: () => void;
  iconName?: string;
  /** Only for a chip that chooses something; any other just acts. */
  isChosen?: boolean;
  isDisabled?: boolean;
}

/**
 * Unlike isDisabled, isChosen gets no default: undefined has to reach choiceState as it is, or a
 * chip that merely acts would look the same to it as one that isn't chosen.
 */
export function Chip({ label, onPress, iconName, isChosen, isDisabled = false }: ChipProps) {
  const color = isChosen ? colors.paper : colors.ink;
  return (
    <BaseTouchable
      accessibilityLabel={label}
      {...choiceState(isChosen)}
      disabled={isDisabled}
      onPress={onPress}
      style={[styles.chip, isChosen && styles.chosen, isDisabled && styles.disabled]}
    >
      <Icon name={iconName} size={16} color={color} />
      <BaseText size="sm" color={color}>
        {label}
      </BaseText>
    </BaseTouchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    minHeight: touchSize,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderRadius: 2,
    backgroundColor: colors.ivory,
  },
  chosen: { backgroundColor: colors.ink },
  disabled: { opacity: 0.4 },
});
