/*
 * Argues against standard sizes, sends the shopper to a store, and ends with the strip of common
 * problems. FitProblems takes nothing from here: it reads its own setting and draws nothing when
 * that is empty, so the argument must be able to stand alone. It lies outside the inset, and the
 * strip isn't held in by the margins of the text.
 */
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { FadeRise } from '../Entrance';
import { FindStoreButton } from '../FindStoreButton';
import type { StorySectionProps } from '../StoryPageList';
import { Headline, Muted, Paragraph } from '../texts';
import { FitProblems } from './FitProblems';

const { spacing } = HvnStyleTokens;

/** Why standard sizes fit so few, and where a shopper finds his own. */
export const SizeForUnique = ({ scrollY, onAction }: Pick<StorySectionProps, 'scrollY' | 'onAction'>) => (
  <View style={styles.section}>
    <View style={styles.inset}>
      <FadeRise scrollY={scrollY} delay={300}>
        <Headline>
          {'Standard sizes are not \nfor '}
          <Muted>unique</Muted>
          {' bodies'}
        </Headline>
      </FadeRise>
      <Paragraph style={styles.text}>
        {
          'A standard size is the average of many people, and fits none of them. We cut each garment for one body, with all that makes it different from the next.\n\n'
        }
        <HvnText>There is a fine line between fitted and forced.</HvnText>
      </Paragraph>
      <HvnText face="medium" size="md" style={styles.hint}>
        More accurate, in-person fits are available at our stores.
      </HvnText>
      <FindStoreButton onAction={onAction} containerStyle={styles.button} />
    </View>
    <FitProblems />
  </View>
);

/**
 * The button's margins are set to zero so that its distances come from elsewhere: from the hint's
 * bottom margin above it and the inset at its sides.
 */
const styles = StyleSheet.create({
  section: { marginTop: 80 },
  inset: { marginHorizontal: spacing.md },
  text: { maxWidth: '78%', marginTop: spacing.lg },
  hint: { maxWidth: '85%', marginTop: spacing.xl, marginBottom: spacing.md },
  button: { marginTop: 0, marginHorizontal: 0 },
});
