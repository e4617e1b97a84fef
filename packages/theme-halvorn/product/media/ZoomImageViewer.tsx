/*
 * Hands the block's props to the shared zoom view, and fits its close button to the screen.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { ZoomableImage } from '@plovista/core-theme/product/zoom/ZoomableImage';
import { Platform, useWindowDimensions } from 'react-native';

/** The pictures of a product full-screen. */
export function ZoomImageViewer(props: BlockViewProps) {
  const { width, height } = useWindowDimensions();
  // 844 by 390 exceeds 702 and gets 48; 667 by 375 stays under 675 and gets 4.
  const hasNotch = Platform.OS === 'ios' && height > 1.8 * width;
  return <ZoomableImage {...props} closeStyle={[close, { top: hasNotch ? 48 : 4 }]} />;
}

const close = { end: 4, width: 54, height: 54, borderRadius: 27, backgroundColor: 'rgba(0, 0, 0, 0.4)' };
