/*
 * Draws an icon button that floats over the lower end corner of its container and hands the
 * block's action to `onAction` when pressed. The picture has no words, so the translated label is
 * what tells a screen reader its purpose.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';

const { color, spacing } = HvnStyleTokens;

/** Leads from the list of addresses to a new one. */
export function AddAddressButton({
  attributes,
  onAction,
}: BlockViewProps<{ plovistaAction?: ActionRecord }>) {
  const translate = useTranslate();
  // Without an action or a handler the button is still drawn, but a press does nothing.
  const { plovistaAction } = attributes;
  return (
    <GuardedTouchable
      onPress={() => plovistaAction && void onAction?.(plovistaAction)}
      accessibilityLabel={translate('Add new address')}
      style={styles.button}
    >
      <Svg width={22} height={22} viewBox="0 0 22 22" fill="none" aria-hidden>
        <Path
          d="M2 10.5L11 3l9 7.5M4.5 9v10h13V9M11 11v5M8.5 13.5h5"
          stroke={color.white}
          strokeWidth={1.6}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </GuardedTouchable>
  );
}

/**
 * Being absolute, the button covers what lies beneath instead of pushing it aside, and `end` lets
 * it change sides in a right-to-left layout.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    end: 15,
    bottom: 20,
    padding: spacing.md,
    borderRadius: spacing.base,
    backgroundColor: color.pagination2,
    boxShadow: '0 4px 10px rgba(0, 0, 0, 0.3)',
  },
});
