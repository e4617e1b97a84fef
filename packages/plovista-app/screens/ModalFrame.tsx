import type { ActionRecord } from '@plovista/core/types';
import type { ReactNode } from 'react';
import { Pressable, Text, View } from 'react-native';
import { handleAction } from '../actions/handleAction';
import { createStyleSheet, useStyles } from '../theme/styleSheet';

const goBack = () => void handleAction({ action: 'GO_BACK' });

/** Shows a page over the one below: as a sheet from the bottom edge, or as a card in the middle. */
export function ModalFrame({ action, children }: { action?: ActionRecord; children: ReactNode }) {
  const { styles } = useStyles(styleSheet);
  const { closeButton = true, centered = false } = action ?? {};
  return (
    <View style={[styles.screen, centered ? styles.middle : styles.bottom]}>
      <Pressable
        style={styles.overlay}
        onPress={goBack}
        accessibilityRole="button"
        accessibilityLabel="Close"
      />
      <View
        style={[styles.frame, centered ? styles.card : styles.sheet, closeButton ? styles.belowButton : null]}
        accessibilityViewIsModal
      >
        {children}
        {closeButton ? (
          <Pressable
            style={styles.close}
            onPress={goBack}
            accessibilityRole="button"
            accessibilityLabel="Close this page"
          >
            <Text style={styles.closeText}>X</Text>
          </Pressable>
        ) : null}
      </View>
    </View>
  );
}

const styleSheet = createStyleSheet(({ colors, borderRadii }) => ({
  screen: { flex: 1 },
  bottom: { justifyContent: 'flex-end' },
  middle: { justifyContent: 'center', padding: 24 },
  overlay: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    backgroundColor: 'rgba(0, 0, 0, 0.35)',
  },
  frame: { backgroundColor: colors.background, overflow: 'hidden' },
  sheet: {
    height: '80%',
    borderTopLeftRadius: borderRadii['3xl'],
    borderTopRightRadius: borderRadii['3xl'],
  },
  card: { height: '70%', borderRadius: borderRadii['3xl'] },
  belowButton: { paddingTop: 56 },
  close: {
    position: 'absolute',
    top: 8,
    end: 8,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  closeText: {
    width: 36,
    borderRadius: 18,
    overflow: 'hidden',
    backgroundColor: colors.lightBackground,
    color: colors.text,
    fontSize: 15,
    fontWeight: '600',
    lineHeight: 36,
    textAlign: 'center',
  },
}));
