import { EmptyCartPicture } from '@plovista/app/ui/emptyPictures';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from './HvnText';

interface NothingHereProps {
  style?: StyleProp<ViewStyle>;
  children: string;
}

/** Stands in the place of a list without entries. */
export const NothingHere = ({ style, children }: NothingHereProps) => (
  <View style={[styles.place, style]}>
    <EmptyCartPicture width={170} height={170} />
    <HvnText size="lg" color="rgba(35, 31, 32, 1)">
      {children}
    </HvnText>
  </View>
);

const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: HvnStyleTokens.spacing.md },
});
