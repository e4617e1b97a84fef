import type { Styles } from '@plovista/ui/base/theme/styles';
import type { ViewStyle } from 'react-native';

/** The looks that the values of an option share, however they are laid out. */
export function allStyles({ spacing, color }: Pick<Styles, 'spacing' | 'color'>) {
  const box: ViewStyle = {
    minWidth: 44,
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: spacing.base,
    borderWidth: 1,
    borderRadius: spacing.nano,
    borderColor: color.light,
    backgroundColor: color.light,
  };
  const chip: ViewStyle = { ...box, alignItems: 'center', overflow: 'hidden' };
  return {
    chip,
    selected: { borderColor: color.primary },
    muted: { backgroundColor: color.white, borderColor: color.grey },
    cross: { position: 'absolute', top: 0, start: 0, width: '100%', height: '100%' },
    colour: { ...chip, width: 48, height: 48, borderRadius: 24 },
    pictureChip: { ...chip, paddingHorizontal: 0 },
    picture: { width: 75, height: 75 },
    selectLine: { ...box, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
    listItem: { ...box, width: '100%', marginBottom: spacing.small },
  } as const;
}
