import type { EvaluatedRecord } from '@plovista/app/attributes';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { AppImage } from '../../layout/AppImage';
import { ThemeText } from '../../text/ThemeText';
import type { CardAttributes } from './cardAttributes';

const square = (size: number) => ({ width: size, height: size });

const sizes: Record<string, { width: number | '100%'; height: number }> = {
  'type-1': square(150),
  'type-2': square(105),
  review: square(48),
};

interface CardImageProps extends EvaluatedRecord<CardAttributes> {
  letterStyle?: StyleProp<TextStyle>;
}

/** The picture of a card, or what stands in its place. */
export function CardImage({
  type = '',
  featureImg,
  imgSrc,
  postBlock,
  title = '',
  letterStyle,
}: CardImageProps) {
  const size = (Object.hasOwn(sizes, type) && sizes[type]) || { width: '100%', height: 185 };
  if (featureImg || imgSrc) {
    return (
      <AppImage
        uri={featureImg}
        src={imgSrc}
        accessible={false}
        resizeMode="cover"
        style={[styles.image, size]}
      />
    );
  }
  if (!postBlock) return null;
  return (
    <View style={[styles.image, styles.cover, size]} aria-hidden>
      <ThemeText size="2xl" fontFamily="bold" color="#A9AEB7" style={letterStyle}>
        {[...String(title)][0]?.toUpperCase()}
      </ThemeText>
    </View>
  );
}

const styles = StyleSheet.create({
  image: { borderRadius: 4 },
  cover: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#1B1B1B' },
});
