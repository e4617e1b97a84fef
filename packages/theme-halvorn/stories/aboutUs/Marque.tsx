import { StyleSheet } from 'react-native';
import { PressMarque } from '../PressMarque';
import type { StorySectionProps } from '../StoryPageList';
import { footerOverlap } from './Footer';

/** The papers that have written about the brand. */
export const Marque = ({ onAction }: Pick<StorySectionProps, 'onAction'>) => (
  <PressMarque onAction={onAction} showButton containerStyle={styles.frame} />
);

const styles = StyleSheet.create({ frame: { marginTop: 80, paddingBottom: 80 + footerOverlap } });
