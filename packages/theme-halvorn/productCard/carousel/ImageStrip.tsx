import { Photo } from '@plovista/app/images/Photo';
import { useSteady } from '@plovista/core/state/useSteady';
import { Touchable } from '@plovista/platform/touchable';
import { Image } from 'expo-image';
import { useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useImageSwipes } from './useImageSwipes';

interface ImageStripProps {
  productId?: string;
  title?: string;
  imageUrls: string[];
  hasDots: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** The images of a product, to swipe through one by one. */
export function ImageStrip({
  productId,
  title = '',
  imageUrls,
  hasDots,
  disabled,
  onPress,
}: ImageStripProps) {
  const count = imageUrls.length;
  const { strip, width, currentIndex, drags, onLayout } = useImageSwipes({ productId, count });
  const ahead = useSteady(
    currentIndex < count - 2 ? imageUrls.slice(currentIndex + 1, currentIndex + 3) : [],
  );
  useEffect(() => {
    if (ahead.length > 0) void Image.prefetch(ahead);
  }, [ahead]);

  return (
    <>
      <FlatList
        ref={strip}
        data={imageUrls}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        keyExtractor={(_, index) => String(index)}
        getItemLayout={(_, index) => ({ length: width, offset: width * index, index })}
        initialNumToRender={3}
        maxToRenderPerBatch={3}
        windowSize={3}
        extraData={[width, disabled]}
        onLayout={onLayout}
        {...drags}
        renderItem={({ item, index }) => (
          <Touchable
            accessibilityLabel={`${title}, ${index + 1} / ${count}`}
            disabled={disabled}
            onPress={onPress}
            style={({ pressed }) => [styles.image, { width }, pressed && styles.pressed]}
          >
            <Photo
              uri={item}
              recyclingKey={item}
              priority={index === 0 ? 'high' : 'normal'}
              style={StyleSheet.absoluteFill}
            />
          </Touchable>
        )}
      />
      {hasDots && (
        <View style={styles.dots} pointerEvents="none">
          {imageUrls.map((url, index) => (
            <View key={`${index} ${url}`} style={[styles.dot, index === currentIndex && styles.current]} />
          ))}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  image: { aspectRatio: 0.625, overflow: 'hidden' },
  pressed: { opacity: 0.8 },
  dots: { position: 'absolute', bottom: 16, start: 16, flexDirection: 'row' },
  dot: { width: 6, height: 6, borderRadius: 3, marginHorizontal: 2, backgroundColor: '#ADADAD66' },
  current: { backgroundColor: '#151515B3' },
});
