import { AppImage } from '@plovista/ui/base/images/AppImage';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { PressFrame } from '@plovista/ui/touchable/PressFrame';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { placeholderPicture } from './placeholderPicture';
import { type PictureTileProps, wide } from './tile';

/** The dimmed picture of an article, with who wrote it and the title at its foot. */
export function PostTemplateSix({ data, title, onClick }: PictureTileProps) {
  const { width } = useWindowDimensions();
  return (
    <PressFrame
      attributes={{}}
      onPress={onClick && (() => onClick(data.action))}
      label={title}
      style={[styles.tile, { height: wide * width }]}
    >
      <AppImage
        uri={data.image || placeholderPicture(title)}
        accessible={false}
        resizeMode="cover"
        style={[StyleSheet.absoluteFill, styles.dimmed]}
      />
      <View style={styles.texts}>
        {data.author ? (
          <PlovistaText status="white" style={styles.author}>
            {data.author}
          </PlovistaText>
        ) : null}
        <PlovistaText status="white" numberOfLines={2} style={[styles.title, data.styles?.titleStyle]}>
          {title}
        </PlovistaText>
      </View>
    </PressFrame>
  );
}

const styles = StyleSheet.create({
  tile: { minHeight: 195, justifyContent: 'flex-end', backgroundColor: '#000000' },
  dimmed: { opacity: 0.5 },
  texts: { alignItems: 'flex-start', gap: 2, padding: 16 },
  author: { fontSize: 9 },
  title: { fontSize: 16, lineHeight: 20 },
});
