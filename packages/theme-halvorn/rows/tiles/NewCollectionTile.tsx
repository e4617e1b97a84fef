/*
 * A picture with a caption, pressed as one target.
 */
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet } from 'react-native';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { ShadedCaption } from '../../ui/ShadedCaption';

interface NewCollectionTileProps {
  imageUrl: string;
  title?: string;
  buttonText?: string;
  onPress: () => void;
}

export const NewCollectionTile = ({ imageUrl, title, buttonText, onPress }: NewCollectionTileProps) => (
  <GuardedTouchable onPress={onPress} activeOpacity={0.7} style={styles.tile}>
    <UrlImage uri={imageUrl} resizeMode="cover" style={styles.picture} />
    <ShadedCaption title={title} buttonText={buttonText} />
  </GuardedTouchable>
);

/**
 * The radius sits on the tile and not on the picture, and overflow hidden cuts everything inside
 * it to the same corners. The width follows the parent, and the height is fixed.
 */
const styles = StyleSheet.create({
  tile: { borderRadius: 8, overflow: 'hidden' },
  picture: { width: '100%', height: 240 },
});
