import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { choiceState } from '@plovista/ui/selection/choiceState';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

interface SwatchProps {
  name: string;
  picture?: string;
  /** It is the colour of the page. */
  isShown: boolean;
}

interface ColourSwatchProps extends SwatchProps {
  /** What screen readers say where it has no name. */
  label?: string;
  onPress: () => void;
}

/** A colour by its cloth and its name. */
export const ColourSwatch = ({ label, onPress, ...swatch }: ColourSwatchProps) => (
  <GuardedTouchable
    onPress={swatch.isShown ? undefined : onPress}
    aria-label={swatch.name || label}
    {...choiceState(swatch.isShown)}
  >
    <Swatch {...swatch} />
  </GuardedTouchable>
);

/** As much room as a colour takes, for the time before there are any. */
export const SwatchRoom = () => <Swatch name=" " isShown={false} />;

function Swatch({ name, picture, isShown }: SwatchProps) {
  const { width } = useWindowDimensions();
  const side = width / 6;
  return (
    <View style={[styles.colour, { width: side }]}>
      <View style={[styles.swatch, { width: side, height: side, borderRadius: width / 90 }]}>
        {picture ? <UrlImage uri={picture} resizeMode="cover" style={styles.picture} /> : null}
      </View>
      <HvnText size="nano" color={isShown ? accent : '#5B5B5BCC'} numberOfLines={2} style={styles.name}>
        {name}
      </HvnText>
      <View style={[styles.dot, { backgroundColor: isShown ? accent : color.white }]} />
    </View>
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
