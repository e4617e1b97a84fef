import { entriesOf } from '@plovista/core/template/toList';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { CardStrip } from '../CardStrip';
import { FadeRise } from '../Entrance';
import type { StorySectionProps } from '../StoryPageList';
import { Headline, Muted } from '../texts';
import { VeskoPicture } from './VeskoPicture';
import { veskoPage } from './veskoPage';

const { dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

/** What hangs in his wardrobe. */
export function TailoredImages({ scrollY }: Pick<StorySectionProps, 'scrollY'>) {
  return (
    <View style={styles.section}>
      <CardStrip>
        {entriesOf(veskoPage().tailored_images).map(({ image }, index) => (
          <VeskoPicture key={index} scrollY={scrollY} image={image} style={styles.picture} />
        ))}
      </CardStrip>
      <FadeRise scrollY={scrollY} delay={200} style={styles.caption}>
        <Headline>
          <Muted>{'Vesko owns few clothes, and every one of them '}</Muted>
          has been cut for him.
        </Headline>
      </FadeRise>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.lg, marginTop: 80 },
  picture: { width: fullWidth / 1.76, height: fullWidth / 1.18 },
  caption: { maxWidth: '80%', marginHorizontal: spacing.md },
});
