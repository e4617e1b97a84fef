import { actionOnPressHelper } from '@plovista/app/blocks/actionOnPress';
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { Button } from '@plovista/ui/buttons/Button';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import type { TextLooks } from '@plovista/ui/types';
import { type StyleProp, View, type ViewStyle } from 'react-native';

interface AddressDisplayAttributes {
  title?: string;
  /** The address; without one there is something to choose. */
  subTitle?: string;
  loading?: boolean;
  plovistaAction?: ActionRecord;
}

interface AddressDisplayProps extends BlockViewProps<AddressDisplayAttributes> {
  looks?: TextLooks<'title' | 'subTitle'>;
  buttonColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** Says where the order goes, and leads to the choice. */
export function AddressDisplay({
  attributes,
  onAction,
  onPress,
  looks = {},
  buttonColor,
  style,
}: AddressDisplayProps) {
  const { styles, theme } = useStyles(styleSheet);
  const { title, subTitle, loading } = attributes;
  return (
    <View style={[styles.panel, style]}>
      <View style={styles.texts}>
        <ThemeText size="lg" fontFamily="medium" color={theme.colors.text} style={looks.title}>
          {title}
        </ThemeText>
        {subTitle ? (
          <ThemeText color={theme.colors.text} numberOfLines={1} style={looks.subTitle}>
            {subTitle}
          </ThemeText>
        ) : null}
      </View>
      <Button
        isOutline
        size="sm"
        color={buttonColor ?? theme.colors.text}
        title={subTitle ? 'Change' : 'Choose'}
        isLoading={Boolean(loading)}
        onPress={actionOnPressHelper({ attributes, onAction, onPress })}
      />
    </View>
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderTopWidth: 1,
    borderTopColor: colors.separator,
    backgroundColor: colors.background,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
}));
