/*
 * Joins the 'our_mills' setting, a header with a claim and a paragraph, and the `MillCard`
 * component into a page through `entriesPage`.
 */
import { StyleSheet } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { entriesPage } from '../entriesPage';
import { Paragraph } from '../texts';
import { MaterialsHeader } from './MaterialsHeader';
import { MillCard } from './MillCard';

const { dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

/**
 * Handed to `entriesPage` as a component, not as an element. Its body first reads `styles` on
 * render, when the declaration below has already run.
 */
const OurMillsHeader = () => (
  <MaterialsHeader setting="mills_logo" title="Our Mills" titleStyle={styles.title}>
    <HvnText face="medium" style={styles.claim}>
      The best fabrics from around the world are at home with us.
    </HvnText>
    <Paragraph style={styles.text}>
      We work with a few select mills, and have done so for years. They weave what we ask for, and show us
      first what nobody has worn yet.
    </Paragraph>
  </MaterialsHeader>
);

/** Where the fabrics come from. */
export const OurMillsDetails = entriesPage('our_mills', OurMillsHeader, MillCard);

/**
 * With a full width of 390 the title is about 196 by 38.
 */
const styles = StyleSheet.create({
  title: { width: fullWidth / 1.99, height: fullWidth / 10.28 },
  claim: { marginTop: spacing.semiLg },
  text: { marginTop: spacing.small },
});
