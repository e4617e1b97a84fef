import { MessageRegion } from '@plovista/ui/base/message/MessageRegion';
import { OverModals } from '@plovista/ui/modal/OverModals';
import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { HvnToast } from './HvnToast';
import { toastPlace } from './toast';

const SlidingToast = ({ text }: { text: string }) => (
  <Animated.View style={slidingIn}>
    <HvnToast toastOptions={{ message: text }} />
  </Animated.View>
);

/** Draws toasts at the lower edge. */
const Toasts = () => (
  <MessageRegion
    place={toastPlace}
    duration={2000}
    Message={SlidingToast}
    style={styles.host}
    pointerEvents="none"
  />
);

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
