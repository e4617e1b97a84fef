import { Touchable } from '@plovista/platform/touchable';
import { useEffect, useRef, useState } from 'react';
import type { GestureResponderEvent, PressableProps, StyleProp, ViewStyle } from 'react-native';

/** For how long a press usually keeps the next ones out. */
export const GUARD_TIME = 2000;

interface GuardedTouchableProps extends Omit<PressableProps, 'style' | 'disabled'> {
  style?: StyleProp<ViewStyle>;
  /** Takes no presses at all. */
  childDisable?: boolean;
  /** For how long a press keeps the next ones out. */
  guardTime?: number;
  /** How much is seen of it while it is pressed. */
  activeOpacity?: number;
}

/** What is pressed in this theme: after a press, further ones do nothing for two seconds. */
export function GuardedTouchable({
  onPress,
  childDisable = false,
  guardTime = GUARD_TIME,
  activeOpacity = 0.2,
  style,
  ...props
}: GuardedTouchableProps) {
  const [isGuarded, setGuarded] = useState(false);
  // Two quick presses both come before the control is drawn as disabled.
  const timer = useRef<ReturnType<typeof setTimeout> | null>(null);
  useEffect(() => () => clearTimeout(timer.current ?? undefined), []);

  const press = (event: GestureResponderEvent) => {
    if (timer.current) return;
    setGuarded(true);
    timer.current = setTimeout(() => {
      timer.current = null;
      setGuarded(false);
    }, guardTime);
    onPress?.(event);
  };

  return (
    <Touchable
      {...props}
      // A guarded control is not shown or told as disabled: for the shopper it has just done what was asked.
      disabled={childDisable}
      onPress={press}
      style={({ pressed }) => [style, pressed && !isGuarded && { opacity: activeOpacity }]}
    />
  );
}
