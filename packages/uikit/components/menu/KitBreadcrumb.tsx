import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { entriesOf, type ListAttribute } from '@plovista/core/template/toList';
import type { ActionRecord, BlockRecord } from '@plovista/core/types';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { AppTouchable } from '@plovista/ui/base/touchable/AppTouchable';
import type { KitViewProps } from '@plovista/ui/types';
import { StyleSheet, View } from 'react-native';

interface BreadcrumbAttributes {
  /** The levels that were passed, the first one first. */
  items?: ListAttribute<BlockRecord>;
  plovistaAction?: ActionRecord;
}

interface BreadcrumbProps extends Omit<KitViewProps<BreadcrumbAttributes>, 'onPress'> {
  onPress?: (crumb: BlockRecord, index: number) => void;
}

const color = '#707070';

const labelOf = ({ title, attributes }: BlockRecord) =>
  String(title || attributes?.title || attributes?.text || '');

/** Names the levels of a menu that were passed, and leads back to each. */
export function KitBreadcrumb({ attributes, onPress, onAction }: BreadcrumbProps) {
  const { items, plovistaAction } = attributes;
  const translate = useTranslate();
  const crumbs = entriesOf(items);
  if (crumbs.length < 2) return null;
  return (
    <View style={styles.strip}>
      {crumbs.map((crumb, index) => (
        <AppTouchable
          key={index}
          accessibilityLabel={`${translate('Back')}: ${translate(labelOf(crumb))}`}
          onPress={() =>
            plovistaAction && onAction ? void onAction(plovistaAction) : onPress?.(crumb, index)
          }
          style={styles.crumb}
        >
          <Icon name="chevron-left" size={18} color={color} />
          <PlovistaText fontColor={color} numberOfLines={1} style={styles.label}>
            {labelOf(crumb)}
          </PlovistaText>
        </AppTouchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, paddingHorizontal: 12 },
  crumb: { minHeight: 44, maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  label: { flexShrink: 1 },
});
