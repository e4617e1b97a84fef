import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet } from 'react-native';
import { ShadedCaption } from '../../ui/ShadedCaption';

interface NewCollectionTileProps {
  imageUrl: string;
  title?: string;
  buttonText?: string;
  onPress: () => void;
}

export const NewCollectionTile = ({ imageUrl, title, buttonText, onPress }: NewCollectionTileProps) => (
  <AppTouchable onPress={onPress} style={({ pressed }) => [styles.tile, pressed && styles.pressed]}>
    <UrlImage uri={imageUrl} resizeMode="cover" style={styles.picture} />
    <ShadedCaption title={title} buttonText={buttonText} />
  </AppTouchable>
);

const styles = StyleSheet.create({
  tile: { borderRadius: 8, overflow: 'hidden' },
  pressed: { opacity: 0.7 },
  picture: { width: '100%', height: 240 },
});
