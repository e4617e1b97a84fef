import type { BlockViewProps } from '@plovista/app/types';
import { ZoomableImage } from '@plovista/core-theme/product/zoom/ZoomableImage';

/** Pictures to look at closely. It begins with the one that was tapped, where its page says no other. */
export function ZoomableSwiper({ currentAction, ...props }: BlockViewProps) {
  const { index = currentAction?.params?.indexImage, ...params } = currentAction?.params ?? {};
  return <ZoomableImage {...props} currentAction={{ ...currentAction, params: { ...params, index } }} />;
}
