import { OverModals } from '@plovista/ui/modal/OverModals';
import { type ComponentType, useEffect } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { HvnToast } from './HvnToast';
import { currentToast } from './toast';

/** Draws the toast of the moment at the lower edge, and takes it away when its time is over. */
function Toasts() {
  const toast = currentToast.useValue();

  useEffect(() => {
    if (!toast) return;
    // An iPhone does not watch for views that change.
    if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(toast.message);
    const timer = setTimeout(() => currentToast.set(null), toast.duration);
    return () => clearTimeout(timer);
  }, [toast]);

  return (
    // Screen readers tell of a change only in a region that was there before it.
    <View style={styles.host} pointerEvents="none" accessibilityLiveRegion="polite" role="status">
      {toast && (
        <Animated.View style={slidingIn}>
          <HvnToast toastOptions={toast} />
        </Animated.View>
      )}
    </View>
  );
}

/** The app with toasts over all of it, its dialogs and sheets too. */
export const withToasts = (App: ComponentType) =>
  function AppWithToasts() {
    return (
      <OverModals value={<Toasts />}>
        <App />
        <Toasts />
      </OverModals>
    );
  };

const slidingIn = {
  animationName: {
    from: { opacity: 0, transform: [{ translateY: 60 }] },
    to: { opacity: 1, transform: [{ translateY: 0 }] },
  },
  animationDuration: 250,
  animationTimingFunction: 'ease-out',
} as const;

const styles = StyleSheet.create({
  host: { position: 'absolute', bottom: 0, start: 0, end: 0, zIndex: 1000, alignItems: 'center' },
});
