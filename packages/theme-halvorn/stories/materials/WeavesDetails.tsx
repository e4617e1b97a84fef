/*
 * Joins the 'weaves' setting and its own header into a page through `entriesPage`, with the same
 * `CompositionEntry` that draws the compositions, so a change to that component shows on both
 * pages.
 */
import { StyleSheet } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { entriesPage } from '../entriesPage';
import { Paragraph } from '../texts';
import { CompositionEntry } from './CompositionEntry';
import { MaterialsHeader } from './MaterialsHeader';

const { dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

const WeavesHeader = () => (
  <MaterialsHeader setting="weaves_logo" title="Weaves" titleStyle={styles.title}>
    <Paragraph style={styles.text}>
      Weaving is how two sets of threads cross to become a cloth. We keep a weave for every occasion, from a
      Monday at the office to the evening of a wedding.
    </Paragraph>
  </MaterialsHeader>
);

/** The ways in which fabrics are woven. */
export const WeavesDetails = entriesPage('weaves', WeavesHeader, CompositionEntry);

/**
 * With a full width of 390 the title is about 183 by 38.
 */
const styles = StyleSheet.create({
  title: { width: fullWidth / 2.13, height: fullWidth / 10.25 },
  text: { marginTop: spacing.md },
});
