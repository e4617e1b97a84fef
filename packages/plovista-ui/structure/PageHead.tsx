import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { useExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import { StyleSheet, View } from 'react-native';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';
import { hitArea } from '../touchable/hitArea';
import type { TextLooks } from '../types';

interface PageHeadAttributes {
  title?: string;
  subTitle?: string;
  description?: string;
  /** Lets the shopper choose between a list and a grid. */
  layoutSelector?: boolean;
}

interface PageHeadProps extends BlockViewProps<PageHeadAttributes> {
  looks?: TextLooks<'title' | 'subTitle' | 'description'>;
}

const layouts = [
  { numColumns: 1, iconName: 'square', label: 'Show as a list' },
  { numColumns: 2, iconName: 'grid', label: 'Show as a grid' },
];

/** The head of a list of products. */
export function PageHead({ attributes, coreDispatch, looks = {} }: PageHeadProps) {
  const translate = useTranslate();
  const isTitleWhole = useExtensionAsBoolean('shopify', 'disablePlpPageHeadTitleLines');
  const { title, subTitle, description, layoutSelector = true } = attributes;
  return (
    <View style={styles.bar}>
      <View style={[styles.texts, layoutSelector && styles.atStart]}>
        {title ? (
          <ThemeText
            size="md"
            fontFamily="medium"
            accessibilityRole="header"
            numberOfLines={isTitleWhole ? undefined : 1}
            style={[styles.centered, looks.title]}
          >
            {title}
          </ThemeText>
        ) : null}
        {subTitle ? (
          <ThemeText size="sm" color="#A9AEB7" style={[styles.subTitle, looks.subTitle]}>
            {subTitle}
          </ThemeText>
        ) : null}
        {description ? (
          <ThemeText color="#4F4F4F" style={[styles.centered, looks.description, styles.description]}>
            {description}
          </ThemeText>
        ) : null}
      </View>
      {layoutSelector &&
        layouts.map(({ numColumns, iconName, label }) => (
          <AppTouchable
            key={iconName}
            accessibilityLabel={translate(label)}
            hitSlop={hitArea(34, 40)}
            onPress={() => coreDispatch({ type: 'SET_VALUE', name: 'numColumns', value: numColumns })}
            style={({ pressed }) => [styles.layout, pressed && styles.pressed]}
          >
            <Icon name={iconName} size={18} color="#1B1B1B" />
          </AppTouchable>
        ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    // A title that comes later moves nothing.
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 12,
    borderRadius: 4,
    backgroundColor: '#FFFFFF',
  },
  texts: { flex: 1, alignItems: 'center' },
  atStart: { alignItems: 'flex-start' },
  centered: { textAlign: 'center' },
  subTitle: { marginTop: 4 },
  description: { fontSize: 13, marginTop: 12, marginBottom: 6 },
  layout: { padding: 8, borderRadius: 4, backgroundColor: '#E9EDF1' },
  pressed: { opacity: 0.6 },
});
