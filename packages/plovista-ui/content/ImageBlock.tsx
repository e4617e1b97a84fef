import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import type { ImageResizeMode, ImageStyle } from 'react-native';
import { UrlImage } from '../layout/UrlImage';
import { PressFrame } from '../touchable/PressFrame';
import { imageSize, type SizeAttributes } from './imageSize';

interface ImageAttributes extends SizeAttributes {
  uri?: string;
  resizeMode?: ImageResizeMode;
  advancedStyle?: ImageStyle;
  plovistaAction?: ActionRecord;
}

/** An image, which can run an action. */
export function ImageBlock({ attributes, onAction }: BlockViewProps<ImageAttributes>) {
  const { uri, resizeMode, advancedStyle, plovistaAction } = attributes;
  if (!uri) return null;
  return (
    <PressFrame attributes={attributes} onAction={onAction} label={plovistaAction?.title}>
      <UrlImage uri={uri} resizeMode={resizeMode} style={[imageSize(attributes), advancedStyle]} />
    </PressFrame>
  );
}
