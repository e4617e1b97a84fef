import type { ActionRecord } from '@plovista/core/types';
import { AppImage } from '@plovista/ui/base/images/AppImage';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { PressFrame } from '@plovista/ui/touchable/PressFrame';
import type { KitViewProps } from '@plovista/ui/types';
import { StyleSheet, View } from 'react-native';

interface PostHeaderAttributes {
  featureImg?: string;
  title?: string;
  category?: string;
  timeStamp?: string;
  authorImg?: string;
  authorName?: string;
  /** Of a press on the author. */
  plovistaAction?: ActionRecord;
}

/** Opens an article, with its title over its picture. */
export function PostHeader({ attributes, onAction, onPress }: KitViewProps<PostHeaderAttributes>) {
  const { featureImg, title, category, timeStamp, authorImg, authorName } = attributes;
  const { color, spacing } = usePvThemeState();
  const size = spacing.xl;
  return (
    <View style={[styles.header, { backgroundColor: color.dark }]}>
      {featureImg ? (
        <AppImage uri={featureImg} accessible={false} resizeMode="cover" style={StyleSheet.absoluteFill} />
      ) : null}
      <View style={[styles.content, { gap: spacing.base, backgroundColor: `${color.dark}90` }]}>
        <PlovistaText
          category="pageHeading"
          status="white"
          style={styles.centered}
          accessibilityRole="header"
        >
          {title}
        </PlovistaText>
        <PressFrame attributes={attributes} onAction={onAction} onPress={onPress} style={styles.author}>
          {authorImg ? (
            <AppImage
              uri={authorImg}
              accessible={false}
              style={{ width: size, height: size, borderRadius: size / 2 }}
            />
          ) : null}
          <PlovistaText status="white">{authorName}</PlovistaText>
        </PressFrame>
        <PlovistaText category="highlighter1" status="white">
          {[category, timeStamp].filter(Boolean).join(' | ')}
        </PlovistaText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: 260 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24 },
  centered: { textAlign: 'center' },
  author: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
});
