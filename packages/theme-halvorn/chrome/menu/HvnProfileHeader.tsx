/*
 * Draws a bar with a fixed title, whose close press runs GO_BACK through `onAction`.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { TitleBar } from '../../ui/TitleBar';

const { color, spacing } = HvnStyleTokens;

/** The bar above the account's page. */
export function HvnProfileHeader({ onAction }: BlockViewProps) {
  // The inset depends on the device, so it is added as padding on rendering and can't stand in the
  // style sheet.
  const { top } = useSafeAreaInsets();
  return (
    <TitleBar
      title="Profile"
      onClose={() => void onAction?.({ action: 'GO_BACK' })}
      style={[styles.bar, { paddingTop: top }]}
    />
  );
}

const styles = StyleSheet.create({
  bar: { minHeight: 50, paddingHorizontal: spacing.md, backgroundColor: color.white },
});
