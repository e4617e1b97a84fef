import { Icon } from '@plovista/app/ui/Icon';
import type { ActionRecord } from '@plovista/core/types';
import { StyleSheet } from 'react-native';
import { AppImage } from '../layout/AppImage';
import { ThemeText } from '../text/ThemeText';
import { PressFrame } from '../touchable/PressFrame';
import type { KitViewProps, TextLooks } from '../types';
import { dimension, wholeNumber } from './pageNumbers';

interface FeatureAttributes {
  title?: string;
  subTitle?: string;
  iconName?: string;
  iconSize?: number | string;
  imgSrc?: string;
  /** How wide and high the picture is. */
  imgSize?: number | string;
  plovistaAction?: ActionRecord;
}

export interface FeatureCardProps extends KitViewProps<FeatureAttributes> {
  looks?: TextLooks<'title' | 'subTitle'>;
}

/** Something that the shop offers, as a picture or an icon with a few words; a line parts it from the next. */
export function FeatureCard({ attributes, onAction, onPress, looks = {} }: FeatureCardProps) {
  const { title, subTitle, iconName, iconSize, imgSrc, imgSize } = attributes;
  return (
    <PressFrame attributes={attributes} onAction={onAction} onPress={onPress} style={styles.card}>
      {imgSrc ? (
        <AppImage
          uri={imgSrc}
          accessible={false}
          resizeMode="contain"
          style={[styles.image, { width: dimension(imgSize) }]}
        />
      ) : null}
      <Icon name={iconName} size={wholeNumber(iconSize) || 18} color="#000000" />
      {title ? (
        <ThemeText fontFamily="bold" style={[styles.text, looks.title]}>
          {title}
        </ThemeText>
      ) : null}
      {subTitle ? (
        <ThemeText size="sm" fontFamily="medium" style={[styles.text, looks.subTitle]}>
          {subTitle}
        </ThemeText>
      ) : null}
    </PressFrame>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 24,
    backgroundColor: '#FFFFFF',
    borderEndWidth: 1,
    borderColor: '#E9EDF1',
  },
  image: { aspectRatio: 1, marginBottom: 4 },
  text: { textAlign: 'center' },
});
