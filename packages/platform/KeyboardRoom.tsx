import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react';
import { Keyboard, type KeyboardMetrics, Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { revealField } from './revealField';

export interface KeyboardRoomProps extends Pick<ViewProps, 'pointerEvents'> {
  /** Whether it lies open. Without this it always does. */
  isInFront?: () => boolean;
  /** By default it fills its place. */
  style?: ViewProps['style'];
  children?: ReactNode;
}

/** An iPhone tells before its keyboard moves, so that what makes way moves with it. Android only tells afterwards. */
const [shown, hidden] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** How many rooms lie over this one: a sheet opens over its page. */
const RoomsAbove = createContext({ count: 0 });

/**
 * Ends where the keyboard begins, which phones draw over the app, and keeps the field in sight that is typed in. Screens
 * and sheets stand in one, and nothing else has to know of the keyboard.
 */
export function KeyboardRoom({
  isInFront = () => true,
  style = styles.room,
  pointerEvents,
  children,
}: KeyboardRoomProps) {
  const room = useRef<View>(null);
  const [covered, setCovered] = useState(0);
  const below = useContext(RoomsAbove);
  const [above] = useState(() => ({ count: 0 }));

  const makeWay = useEffectEvent((keyboard: KeyboardMetrics) => {
    if (above.count > 0 || !isInFront()) return;
    room.current?.measureInWindow((_x, top, _width, height) => {
      // An iPhone whose keyboard fades in and out puts a hidden one at 0.
      const isUp = keyboard.screenY > 0;
      setCovered(isUp ? Math.max(0, top + height - keyboard.screenY) : 0);
    });
  });

  useEffect(() => {
    const keyboard = Keyboard.metrics();
    if (keyboard) makeWay(keyboard);
    const listeners = [
      Keyboard.addListener(shown, (event) => {
        Keyboard.scheduleLayoutAnimation(event);
        makeWay(event.endCoordinates);
      }),
      Keyboard.addListener(hidden, () => setCovered(0)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);

  useEffect(() => {
    below.count += 1;
    return () => {
      below.count -= 1;
    };
  }, [below]);

  useEffect(() => {
    if (covered > 0) revealField();
  }, [covered]);

  return (
    <RoomsAbove value={above}>
      <View
        ref={room}
        // The next field may lie further down.
        onFocus={covered > 0 ? revealField : undefined}
        pointerEvents={pointerEvents}
        style={[style, { paddingBottom: covered }]}
      >
        {children}
      </View>
    </RoomsAbove>
  );
}

const styles = StyleSheet.create({ room: { flex: 1 } });
