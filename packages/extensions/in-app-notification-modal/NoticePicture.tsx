import { PlovistaImage } from '@plovista/app/images/PlovistaImage';
import { useState } from 'react';
import type { NoticeSettings } from './settings';

type NoticePictureProps = NonNullable<NoticeSettings['image']>;

/** Over the card's full width; a picture that can't be loaded leaves no gap. */
export function NoticePicture({ url, meta }: NoticePictureProps) {
  const [isMissing, setMissing] = useState(false);
  if (isMissing) return null;
  const aspectRatio = meta?.width && meta.height ? meta.width / meta.height : 1;
  return (
    <PlovistaImage
      source={{ uri: url }}
      onError={({ nativeEvent }) => {
        console.log('Image loading error:', nativeEvent.error);
        setMissing(true);
      }}
      style={{ width: '100%', flexShrink: 1, aspectRatio }}
    />
  );
}
