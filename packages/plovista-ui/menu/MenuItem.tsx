import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import { logError } from '@plovista/core/log/developerLog';
import { toList } from '@plovista/core/template/toList';
import { useIsRightToLeft } from '@plovista/platform/textDirection';
import { useSteady } from '@plovista/shopify/hooks/useSteady';
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Layout } from '../layout/Layout';
import { ThemeText } from '../text/ThemeText';
import { AppTouchable } from '../touchable/AppTouchable';
import type { KitViewProps } from '../types';
import { MenuEntry } from './MenuEntry';
import { actionOf, type DrawerMenuNode, isHeading, type MenuItems, readTopLevel } from './menuNodes';

/** Tells who listens that the shopper goes to a collection. */
function reportCollection({ title, action, nodes }: DrawerMenuNode): void {
  if (action?.type !== 'OPEN_COLLECTION' || nodes) return;
  const report = { title, action: 'OPEN_COLLECTION' };
  emitEvent('drawerCategoryClick', report);
  analytics.track('drawerCategoryClick', report);
}

interface Shown {
  /** The entries that were opened, the last of which is shown. */
  levels: DrawerMenuNode[];
  /** Another list each time, which starts at the top. */
  list: number;
  /** The menu that they are of. */
  from: MenuItems | null | undefined;
}

/** The drawer's menu: an entry with children opens them in its place, any other runs its action. */
export function MenuItem({ attributes, clientId, onAction }: KitViewProps<{ items?: MenuItems | null }>) {
  const items = useSteady(attributes.items);
  const [{ levels, list, from }, setShown] = useState<Shown>({ levels: [], list: 0, from: items });
  const show = (opened: DrawerMenuNode[]) => setShown({ levels: opened, list: list + 1, from: items });
  if (items !== from) show([]);
  if (!items) return <Layout loading />;

  const level = levels.at(-1);
  const press = (node: DrawerMenuNode) => {
    reportCollection(node);
    if (isHeading(node)) return;
    if (toList(node.nodes).length > 0) {
      show([...levels, node]);
      return;
    }
    const run = async () => {
      const action = actionOf(node);
      if (action) await onAction?.(action);
    };
    run().catch((error) => logError('An entry of the menu failed', error));
    void onAction?.({ action: 'TOGGLE_DRAWER' });
    show([]);
  };
  return (
    <ScrollView key={list} style={styles.menu}>
      {level && <BackLine title={level.title} onPress={() => show(levels.slice(0, -1))} />}
      {(level ? toList(level.nodes) : readTopLevel(items)).map((node, index) => (
        <MenuEntry
          key={index}
          node={node}
          onPress={() => press(node)}
          titleTestId={clientId && `${clientId}-title`}
        />
      ))}
    </ScrollView>
  );
}

/** Names the level that is shown, and leads back to the one before. */
function BackLine({ title = '', onPress }: { title?: string; onPress: () => void }) {
  const translate = useTranslate();
  const back = translate('Back');
  return (
    <AppTouchable
      accessibilityLabel={title ? `${back}: ${translate(title)}` : back}
      onPress={onPress}
      style={({ pressed }) => [styles.back, pressed && styles.pressed]}
    >
      <Icon name={useIsRightToLeft() ? 'arrow-right' : 'arrow-left'} size={18} color="#212121" />
      <ThemeText size="md" color="#4F4F4F" numberOfLines={1} style={styles.title}>
        {title}
      </ThemeText>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  menu: { backgroundColor: '#FFFFFF' },
  back: { minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  pressed: { opacity: 0.6 },
  title: { flexShrink: 1 },
});
