import { Icon } from '@plovista/app/ui/Icon';
import { useFollowing } from '@plovista/core/state/useFollowing';
import type { CheckBoxProps } from '@plovista/ui/selection/CheckBox';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet } from 'react-native';
import { HvnStyleTokens } from '../../../tokens/HvnStyleTokens';
import { HvnText } from '../../../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

interface FilterCheckRowProps
  extends Pick<CheckBoxProps, 'value' | 'checkedStatus' | 'disable' | 'onValueChange' | 'containerStyle'> {
  label: string;
  count?: number;
}

/** A line to tick, which shows a press at once and then follows its owner. */
export function FilterCheckRow({
  label,
  count,
  value = false,
  checkedStatus = false,
  disable = false,
  onValueChange,
  containerStyle,
}: FilterCheckRowProps) {
  const [isTicked, setIsTicked] = useFollowing(checkedStatus || value);
  const look = isTicked
    ? ({ face: 'semiBold', color: 'primaryBlack' } as const)
    : ({ face: 'regular', color: 'lightText' } as const);
  const press = () => {
    setIsTicked(!isTicked);
    onValueChange?.(!isTicked);
  };
  return (
    <AppTouchable
      accessibilityRole="checkbox"
      aria-checked={isTicked}
      disabled={disable}
      onPress={press}
      style={[styles.row, containerStyle]}
    >
      <Icon name="check" size={20} color={isTicked ? color.black : color.borderGray} />
      <HvnText {...look} size="small" style={styles.label}>
        {label}
      </HvnText>
      {count !== undefined && (
        <HvnText {...look} {...(count === 0 && { color: 'textLight' })} size="small">
          {String(count)}
        </HvnText>
      )}
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    paddingHorizontal: spacing.base,
    paddingVertical: spacing.small,
    borderBottomWidth: 1,
    borderColor: color.brightGray,
  },
  label: { flex: 1 },
});
