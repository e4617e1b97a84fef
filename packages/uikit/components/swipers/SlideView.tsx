import { useTranslate } from '@plovista/app/theme/translations';
import { AppImage, type AppImageProps } from '@plovista/ui/base/images/AppImage';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { PressFrame } from '@plovista/ui/touchable/PressFrame';
import { useEffect, useState } from 'react';
import { ActivityIndicator, Image, type ImageResizeMode, StyleSheet, View } from 'react-native';
import type { SwiperRecord } from './entries';

interface SlideViewProps {
  picture: SwiperRecord;
  resizeMode?: ImageResizeMode;
  hasCaption: boolean;
  fastImage?: boolean;
  /** Spins until the picture has been fetched. */
  waits?: boolean;
  onPress?: () => void;
  /** Without one, it fills the box around it. */
  height?: number;
}

/** One picture of a swiper, with its caption over it. */
export function SlideView({
  picture,
  resizeMode = 'contain',
  hasCaption,
  fastImage,
  waits = false,
  onPress,
  height,
}: SlideViewProps) {
  const translate = useTranslate();
  const Picture = waits ? FetchedImage : AppImage;
  return (
    <PressFrame
      attributes={{}}
      onPress={onPress}
      label={picture.title || translate('Picture')}
      style={[styles.slide, height === undefined ? styles.filling : { height }]}
    >
      <Picture uri={picture.uri} fastImage={fastImage} resizeMode={resizeMode} style={styles.image} />
      {hasCaption && <Caption {...picture} />}
    </PressFrame>
  );
}

function FetchedImage({ uri = '', ...image }: AppImageProps) {
  const [fetched, setFetched] = useState<string>();
  useEffect(() => {
    let isCurrent = true;
    const end = () => {
      if (isCurrent) setFetched(uri);
    };
    Image.prefetch(uri).then(end, end);
    return () => {
      isCurrent = false;
    };
  }, [uri]);
  return fetched === uri ? (
    <AppImage uri={uri} {...image} />
  ) : (
    <ActivityIndicator size="small" color="#0000ff" style={styles.image} />
  );
}

function Caption({ title, authorName, timeStamp }: SwiperRecord) {
  const { color, spacing } = usePvThemeState();
  const room = { paddingHorizontal: spacing.md, paddingVertical: 2 * spacing.lg };
  return (
    <View style={[styles.caption, room, { backgroundColor: `${color.dark}50` }]}>
      <PlovistaText
        category="h1Heading"
        status="white"
        numberOfLines={3}
        style={[styles.shadow, { textShadowColor: `${color.demiDark}50` }]}
      >
        {title}
      </PlovistaText>
      <PlovistaText category="highlighter1" status="light">
        {[authorName, timeStamp].filter(Boolean).join(' | ')}
      </PlovistaText>
    </View>
  );
}

const styles = StyleSheet.create({
  slide: { backgroundColor: '#FFFFFF' },
  filling: { flex: 1, minHeight: 200 },
  image: { width: '100%', height: '100%' },
  shadow: { textShadowOffset: { width: 0, height: 1 }, textShadowRadius: 2 },
  caption: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', alignItems: 'flex-start' },
});
