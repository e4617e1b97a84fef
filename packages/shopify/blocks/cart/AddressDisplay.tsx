import { actionOnPressHelper } from '@plovista/app/blocks/actionOnPress';
import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { Button } from '@plovista/ui/buttons/Button';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { View } from 'react-native';

interface AddressDisplayAttributes {
  title?: string;
  /** The address; without one there is something to choose. */
  subTitle?: string;
  loading?: boolean;
  plovistaAction?: ActionRecord;
}

/** Says where the order goes, and leads to the choice. */
export function AddressDisplay({ attributes, onAction, onPress }: BlockViewProps<AddressDisplayAttributes>) {
  const { styles, theme } = useStyles(styleSheet);
  const { title, subTitle, loading } = attributes;
  return (
    <View style={styles.panel}>
      <View style={styles.texts}>
        <ThemeText size="lg" fontFamily="medium" color={theme.colors.text}>
          {title}
        </ThemeText>
        {subTitle ? (
          <ThemeText color={theme.colors.text} numberOfLines={1}>
            {subTitle}
          </ThemeText>
        ) : null}
      </View>
      <Button
        isOutline
        size="sm"
        color={theme.colors.text}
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
