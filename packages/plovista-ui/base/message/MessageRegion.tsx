import type { MessagePlace } from '@plovista/app/ui/shortMessage';
import { KeyboardRoom } from '@plovista/platform/KeyboardRoom';
import { type ComponentType, useEffect } from 'react';
import {
  AccessibilityInfo,
  Platform,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';

interface MessageRegionProps<Message extends { text: string }> extends Pick<ViewProps, 'pointerEvents'> {
  place: MessagePlace<Message>;
  /** Milliseconds for which each message shows. */
  duration: number;
  Message: ComponentType<Message>;
  style: StyleProp<ViewStyle>;
}

/** Draws the message of the moment, tells screen readers of it, and takes it away when its time is over. */
export function MessageRegion<Message extends { text: string }>({
  place,
  duration,
  Message,
  style,
  pointerEvents,
}: MessageRegionProps<Message>) {
  const latest = place.useValue();
  const message = place.useIsOnTop() ? latest : null;
  useEffect(() => {
    if (!message) return;
    // An iPhone does not watch for views that change.
    if (Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(message.text);
    const timer = setTimeout(place.withdraw, duration);
    return () => clearTimeout(timer);
  }, [message, duration, place]);
  return (
    <KeyboardRoom pointerEvents="box-none" style={StyleSheet.absoluteFill}>
      {/* Screen readers tell of a change only in a region that was there before it. */}
      <View style={style} pointerEvents={pointerEvents} accessibilityLiveRegion="polite" role="status">
        {message && <Message key={message.number} {...message} />}
      </View>
    </KeyboardRoom>
  );
}
