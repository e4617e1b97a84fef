import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { FadeRise } from '../Entrance';
import type { StorySectionProps } from '../StoryPageList';
import { StoryPicture } from '../StoryPicture';
import { Headline, Muted, Paragraph } from '../texts';
import { VeskoFilm } from './VeskoFilm';
import { veskoPage } from './veskoPage';

const { dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

/** The fitting, as a film. */
export function VeskoStyleVideo(place: Pick<StorySectionProps, 'scrollY' | 'index' | 'currentIndex'>) {
  const { scrollY } = place;
  const { style_video, vesko_styles_grid_left_image_2, vesko_styles_grid_right_image_2 } = veskoPage();
  const pair = [vesko_styles_grid_left_image_2, vesko_styles_grid_right_image_2];
  return (
    <View style={styles.section}>
      <VeskoFilm {...place} video={style_video} style={styles.film} />
      <View style={styles.pair}>
        {pair.map(
          (image, side) =>
            image?.url && (
              <StoryPicture key={side} scrollY={scrollY} image={image} isCovered style={styles.picture} />
            ),
        )}
      </View>
      <FadeRise scrollY={scrollY} delay={200} style={styles.quotation}>
        <Headline>
          <Muted>{'"A good jacket does nothing for you. '}</Muted>
          {'It lets you forget that you wear one."'}
        </Headline>
        <Paragraph style={styles.gesture}>He shrugs, and the shoulders shrug with him.</Paragraph>
      </FadeRise>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.xl, marginTop: 80 },
  film: { alignSelf: 'center', width: fullWidth - 32, height: fullWidth / 0.62 },
  pair: { flexDirection: 'row', justifyContent: 'center', gap: spacing.md },
  picture: { width: fullWidth / 2.68, height: fullWidth / 1.8 },
  quotation: { maxWidth: '80%', marginHorizontal: spacing.md },
  gesture: { marginTop: spacing.base },
});
