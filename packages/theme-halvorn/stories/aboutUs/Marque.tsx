import { StyleSheet, View } from 'react-native';
import { PressMarque } from '../PressMarque';
import type { StorySectionProps } from '../StoryPageList';
import { footerOverlap } from './Footer';

/** The papers that have written about the brand. */
export const Marque = ({ onAction }: Pick<StorySectionProps, 'onAction'>) => (
  <View style={styles.room}>
    <PressMarque onAction={onAction} showButton containerStyle={styles.strip} />
  </View>
);

const styles = StyleSheet.create({
  // The footer's picture comes up here, also when there are no papers.
  room: { paddingBottom: 80 + footerOverlap },
  strip: { marginTop: 80 },
});
