import type { ActionRecord } from '@plovista/core/types';
import { LargeImage } from '@plovista/ui/base/images/AppImage';
import { IconDisc } from '@plovista/ui/base/images/IconDisc';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { PressFrame } from '@plovista/ui/touchable/PressFrame';
import type { KitViewProps } from '@plovista/ui/types';
import { StyleSheet, View } from 'react-native';

interface NotificationAttributes {
  title?: string;
  /** The title where there is no `title`. */
  text?: string;
  message?: string;
  timeStamp?: string;
  imgUri?: string;
  iconName?: string;
  plovistaAction?: ActionRecord;
}

/** One of the messages that the shopper got. */
export function NotificationWidget({ attributes, onAction, onPress }: KitViewProps<NotificationAttributes>) {
  const { title, text, message, timeStamp, imgUri, iconName = 'bell' } = attributes;
  const { color } = usePvThemeState();
  return (
    <PressFrame
      attributes={attributes}
      onAction={onAction}
      onPress={onPress}
      style={[styles.card, { backgroundColor: color.white }]}
    >
      <IconDisc name={iconName} color={color.primary} />
      <View style={styles.texts}>
        <PlovistaText category="actionTitle">{title || text}</PlovistaText>
        {message ? <PlovistaText category="bodySubText">{message}</PlovistaText> : null}
        {imgUri ? <LargeImage uri={imgUri} /> : null}
        {timeStamp ? (
          <PlovistaText category="highlighter1" status="grey">
            {timeStamp}
          </PlovistaText>
        ) : null}
      </View>
    </PressFrame>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12, marginBottom: 4, padding: 12, borderRadius: 4 },
  texts: { flex: 1, gap: 4 },
});
