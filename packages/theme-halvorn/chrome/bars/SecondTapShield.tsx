import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { create } from 'zustand';

/** Milliseconds in which somebody who taps twice taps again. */
const secondTapTime = 300;

const useIsUp = create(() => false);
let timer: ReturnType<typeof setTimeout> | undefined;

/** Call it with a press that opens a page: the second tap of two would else hit what stands there on the new one. */
export function catchSecondTap(): void {
  clearTimeout(timer);
  useIsUp.setState(true, true);
  timer = setTimeout(() => useIsUp.setState(false, true), secondTapTime);
}

/** Lies over all screens for that moment, beside what others have put there. */
export const withSecondTapShield = (Others: ComponentType<{ isReady?: boolean }>) =>
  function SecondTapShield(props: { isReady?: boolean }) {
    const isUp = useIsUp();
    return (
      <>
        <Others {...props} />
        {isUp ? <View style={styles.shield} /> : null}
      </>
    );
  };

const styles = StyleSheet.create({ shield: { ...StyleSheet.absoluteFill, zIndex: 1000 } });
