import { createStyleSheet, useStyles } from '@plovista/app/theme/styleSheet';
import { useIsRightToLeft } from '@plovista/platform/textDirection';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { View } from 'react-native';

export interface HeaderNoticeProps {
  attributes?: {
    color?: string;
    /** The whole message, for texts that run from left to right. */
    text?: string;
    /** The amount by itself, for the others: it would turn the words around it. */
    totalSaved?: string;
  };
  testId?: string;
}

/** A strip that says what the order saves. */
export function HeaderNotice({ attributes = {}, testId }: HeaderNoticeProps) {
  const { styles, theme } = useStyles(styleSheet);
  const isRightToLeft = useIsRightToLeft();
  const { color = theme.colors.accent, text, totalSaved } = attributes;
  const parts = isRightToLeft ? ['You saved', totalSaved, 'on this order.'] : [text];
  return (
    <View style={styles.block}>
      <View style={[styles.strip, { backgroundColor: `${color}26` }]}>
        {parts.map((part) => (
          <ThemeText key={part} fontFamily="medium" color={color} testId={testId} style={styles.text}>
            {part}
          </ThemeText>
        ))}
      </View>
    </View>
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({
  block: { padding: 12, backgroundColor: colors.background },
  strip: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 6,
    padding: 6,
    borderRadius: 8,
  },
  text: { textAlign: 'center' },
}));
