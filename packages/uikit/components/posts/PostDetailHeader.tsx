import { AppImage } from '@plovista/ui/base/images/AppImage';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { PressFrame } from '@plovista/ui/touchable/PressFrame';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { wide } from './tile';

interface PostDetailHeaderProps {
  image?: string;
  title?: string;
  author?: string;
  authorImage?: string;
  category?: string;
  /** Of a press on the author. */
  onPress?: () => void;
}

/** What stands above an article. Without an author there is nothing. */
export function PostDetailHeader({
  image,
  title,
  author,
  authorImage,
  category,
  onPress,
}: PostDetailHeaderProps) {
  const { width } = useWindowDimensions();
  if (!author) return null;
  return (
    <View style={styles.header}>
      {image ? <AppImage uri={image} accessible={false} style={{ height: wide * width }} /> : null}
      <View style={styles.content}>
        {title ? (
          <PlovistaText style={styles.title} accessibilityRole="header">
            {title}
          </PlovistaText>
        ) : null}
        <PressFrame attributes={{}} onPress={onPress} style={styles.author}>
          <View style={styles.names}>
            <PlovistaText style={styles.name}>{author}</PlovistaText>
            <PlovistaText style={styles.category}>{category}</PlovistaText>
          </View>
          {authorImage ? <AppImage uri={authorImage} accessible={false} style={styles.picture} /> : null}
        </PressFrame>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { paddingBottom: 10, backgroundColor: '#0048A50A' },
  content: { marginHorizontal: 16 },
  title: { marginTop: 12, fontSize: 24, lineHeight: 30, fontWeight: 'bold' },
  author: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 8 },
  names: { flex: 1 },
  name: { fontSize: 9, fontWeight: 'bold' },
  category: { fontSize: 10 },
  picture: { width: 42, height: 42, borderRadius: 21 },
});
