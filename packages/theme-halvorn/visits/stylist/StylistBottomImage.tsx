import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { Platform, View } from 'react-native';
import { pictureOf } from './stylistSettings';

export function StylistBottomImage() {
  const uri = pictureOf('bottom');
  if (!uri) return <View style={{ height: 40 }} />;
  const marginTop = Platform.OS === 'ios' ? 120 : 80;
  return <UrlImage uri={uri} resizeMode="cover" style={{ width: '100%', aspectRatio: 1.36, marginTop }} />;
}
