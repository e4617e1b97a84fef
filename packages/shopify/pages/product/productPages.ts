import type { InAppPageRecord } from '@plovista/core/types';
import { productDetail } from './productDetail';
import { quickAdd } from './quickAdd';

/** A picture or a film that has the screen to itself. */
const fullScreen = (name: string): InAppPageRecord => ({
  attributes: { headerShown: false },
  blocks: [
    {
      name,
      clientId: 'zoom-image',
      attributes: { plovistaAction: { action: 'GO_BACK', params: { replacePage: true } } },
    },
  ],
});

/** What shows a single product. */
export const productPages: Record<string, InAppPageRecord> = {
  productDetail,
  QuickAddProductDetail: quickAdd,
  ZoomableImage: fullScreen('shopify/zoomable-image'),
  VideoFullScreen: fullScreen('shopify/video-full-screen'),
};
