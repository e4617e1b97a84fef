/*
 * Shows the store's city_image whole, without cropping, in a strip 230 points high. Without a
 * store or a picture an empty View is left, which takes no height.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { View } from 'react-native';
import { type StoreMetaobject, storePicture } from '../directory/storeDirectory';

/** The city of a store. */
export function StoreDetailBanner({ attributes: { store } }: BlockViewProps<{ store?: StoreMetaobject }>) {
  const uri = store && storePicture(store, 'city_image');
  return <View>{uri ? <UrlImage uri={uri} resizeMode="contain" style={picture} /> : null}</View>;
}

const picture = { width: '100%', height: 230 } as const;
