import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import type { StorySectionProps } from '../StoryPageList';
import { StoryPicture } from '../StoryPicture';
import { Headline, Paragraph } from '../texts';
import { WhiteCover } from '../WhiteCover';
import { veskoPage } from './veskoPage';

const { dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

/** His last word. */
export function VeskoFooter({ scrollY }: Pick<StorySectionProps, 'scrollY'>) {
  const { vesko_styles_center_image_2: view, vesko_styles_left_image_2: portrait } = veskoPage();
  return (
    <View style={styles.section}>
      {view?.url ? <StoryPicture scrollY={scrollY} image={view} style={styles.view} /> : null}
      {portrait?.url ? (
        <View style={styles.portrait}>
          <UrlImage uri={portrait.url} resizeMode="cover" style={styles.enlarged} />
          <WhiteCover scrollY={scrollY} />
        </View>
      ) : null}
      <Headline style={styles.statement}>“You grow into your clothes, if they let you.</Headline>
      <Paragraph style={styles.text}>
        At twenty I wanted to be Jasper Quillane, and wore whatever shone. At forty it was Osric Marrowby: one
        dark suit, and the nerve to stand still in it. These days I dress like the man who has to carry the
        shopping home.”
      </Paragraph>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: 80 },
  view: { width: '100%', height: fullWidth / 0.78, marginBottom: 80 },
  portrait: {
    width: fullWidth / 2.32,
    height: fullWidth / 1.76,
    marginHorizontal: spacing.lg,
    overflow: 'hidden',
  },
  enlarged: { width: '100%', height: '100%', transform: [{ scale: 1.05 }] },
  statement: { maxWidth: '50%', marginTop: spacing.xl, marginHorizontal: spacing.lg },
  text: { marginTop: spacing.md, marginHorizontal: spacing.lg },
});
