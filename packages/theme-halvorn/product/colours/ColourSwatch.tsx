import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

interface ColourSwatchProps {
  name: string;
  /** What screen readers say where it has no name. */
  label?: string;
  picture?: string;
  /** It is the colour of the page. */
  isShown: boolean;
  onPress: () => void;
}

/** A colour by its cloth and its name. */
export function ColourSwatch({ name, label, picture, isShown, onPress }: ColourSwatchProps) {
  const { width } = useWindowDimensions();
  const side = width / 6;
  return (
    <GuardedTouchable
      onPress={isShown ? undefined : onPress}
      aria-label={name || label}
      accessibilityState={{ selected: isShown }}
      aria-current={isShown ? 'page' : undefined}
      style={[styles.colour, { width: side }]}
    >
      <View style={[styles.swatch, { width: side, height: side, borderRadius: width / 90 }]}>
        {picture ? <UrlImage uri={picture} resizeMode="cover" style={styles.picture} /> : null}
      </View>
      <HvnText size="nano" color={isShown ? accent : '#5B5B5BCC'} numberOfLines={2} style={styles.name}>
        {name}
      </HvnText>
      <View style={[styles.dot, { backgroundColor: isShown ? accent : color.white }]} />
    </GuardedTouchable>
  );
}

const accent = color.requested;

const styles = StyleSheet.create({
  colour: { alignItems: 'center', gap: spacing.nano },
  swatch: { overflow: 'hidden', backgroundColor: color.bgExLight },
  picture: { width: '100%', height: '100%' },
  name: { textAlign: 'center' },
  dot: { width: 4, height: 4, borderRadius: 2 },
});
