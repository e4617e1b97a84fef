/*
 * Joins the 'compositions' setting, a header with a title picture and the `CompositionEntry`
 * component into a page through `entriesPage`.
 */
import { StyleSheet } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { entriesPage } from '../entriesPage';
import { Paragraph } from '../texts';
import { CompositionEntry } from './CompositionEntry';
import { MaterialsHeader } from './MaterialsHeader';

const { dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

/**
 * Reads `styles`, which is declared further down. That works because the body runs only on render,
 * after the module has been evaluated.
 */
const CompositionDetailsHeader = () => (
  <MaterialsHeader setting="composition_logo" title="Compositions" titleStyle={styles.title}>
    <Paragraph style={styles.text}>
      Each fabric brings something of its own, and all of them go into garments that you will wear for years.
    </Paragraph>
  </MaterialsHeader>
);

/** The fibres that fabrics are made of. */
export const CompositionDetails = entriesPage('compositions', CompositionDetailsHeader, CompositionEntry);

/**
 * With a full width of 390 the title is about 289 by 48.
 */
const styles = StyleSheet.create({
  title: { width: fullWidth / 1.35, height: fullWidth / 8.2 },
  text: { marginTop: spacing.base },
});
