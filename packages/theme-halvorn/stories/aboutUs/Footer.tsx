/*
 * Closes the page with a picture, two statements and a button for finding a store. The picture is
 * drawn partly over the section above, and the exported overlap lets that section reserve the
 * space. The button takes no action from the page: it sets a flag in the app's shared state, which
 * is why scrollY is the only prop needed here.
 */
import { setAppState } from '@plovista/core/state/appState';
import { StyleSheet, View } from 'react-native';
import { mediaOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { AboutUSContactButton } from '../AboutUSContactButton';
import { FadeRise } from '../Entrance';
import type { StorySectionProps } from '../StoryPageList';
import { StoryPicture } from '../StoryPicture';
import { Headline, Muted } from '../texts';

const { dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

/** How far its picture reaches into the section above, which leaves the room. */
export const footerOverlap = fullWidth / 2.2;

/** The end of the story: the stores. */
export const Footer = ({ scrollY }: Pick<StorySectionProps, 'scrollY'>) => (
  <View>
    <StoryPicture scrollY={scrollY} image={mediaOf('about_us_bottom_image')} style={styles.picture} />
    <FadeRise scrollY={scrollY} delay={100} style={styles.statement}>
      <Headline>
        <Muted>Come to our studio.</Muted>
        {' Leaf through books of fabric over a coffee, while our tailor takes your measurements.'}
      </Headline>
    </FadeRise>
    <FadeRise scrollY={scrollY} delay={300} style={styles.promise}>
      <Headline style={styles.right}>
        <Muted>{'We promise '}</Muted>
        {'you’ll walk away \nwith the fit you need.'}
      </Headline>
    </FadeRise>
    <AboutUSContactButton
      text="FIND A STORE NEAR YOU"
      onPress={() => setAppState('showPincodeModal', true)}
      containerStyle={styles.button}
    />
  </View>
);

/**
 * The negative margin pulls the picture up by exactly half its height, since 2.2 is twice 1.1: at
 * a width of 390 it is about 354.5 high and reaches up 177.3. Whoever changes one divisor has to
 * change the other to keep the half.
 */
const styles = StyleSheet.create({
  picture: {
    alignSelf: 'center',
    width: fullWidth - 84,
    height: fullWidth / 1.1,
    marginTop: -footerOverlap,
  },
  statement: { marginTop: spacing.lg, marginHorizontal: spacing.md },
  promise: { marginTop: spacing.xxl, marginHorizontal: spacing.md },
  right: { textAlign: 'right' },
  button: { alignSelf: 'center', marginTop: spacing.xl },
});
