import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import type { StorySectionProps } from '../StoryPageList';
import { TitlePicture } from '../TitlePicture';
import { Paragraph } from '../texts';
import { VeskoFilm } from './VeskoFilm';
import { VeskoPicture } from './VeskoPicture';
import { veskoPage } from './veskoPage';

const { dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

/** The story's title, its film and where it takes place. */
export function Opening(place: Pick<StorySectionProps, 'scrollY' | 'index' | 'currentIndex'>) {
  const { header_video, khotachiwadi_image, description } = veskoPage();
  return (
    <View>
      <TitlePicture setting="vesko_logo" title="Vesko" style={styles.title} />
      <VeskoFilm {...place} video={header_video} resizeMode="contain" style={styles.film} />
      <VeskoPicture
        scrollY={place.scrollY}
        image={khotachiwadi_image}
        resizeMode="contain"
        style={styles.place}
      />
      {description ? <Paragraph style={styles.text}>{description}</Paragraph> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { alignSelf: 'center', width: fullWidth / 1.28, height: fullWidth / 1.4 },
  film: { width: '100%', height: fullWidth / 0.62 },
  place: {
    alignSelf: 'flex-end',
    width: fullWidth / 1.86,
    height: fullWidth / 1.58,
    marginTop: spacing.xl,
    marginEnd: spacing.md,
  },
  text: { maxWidth: '82%', marginTop: spacing.xl, marginHorizontal: spacing.md },
});
