/*
 * Shows a fixed text about weaves and below it one medium from the settings, either a picture or a
 * film. The kind is worked out from the medium's address. Visibility of the block is kept as state
 * and matters only to the film, which takes it as `isCurrent`.
 */
import { useViewableItems } from '@plovista/app/page/useViewableItems';
import type { BlockViewProps } from '@plovista/app/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { mediaKind } from '../../drops/DailyDropsHeader';
import { mediaOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { StoryVideo } from '../StoryVideo';
import { Headline, Paragraph } from '../texts';

const { dimensions, spacing } = HvnStyleTokens;

/** What makes one weave unlike the next, with a picture or a film of one. */
export function WhatsInWeave({ clientId }: Pick<BlockViewProps, 'clientId'>) {
  const [isInView, setInView] = useState(false);
  // The listener is registered whichever kind the medium is, since hooks must run in the same
  // order on each render.
  useViewableItems({ clientId, enabled: true, visibilityListener: setInView });
  const media = mediaOf('gentleman_cut_weaves_image_video');
  // The kind can match only one of the two branches below. If it is neither 'image' nor 'video',
  // the text stands alone.
  const kind = mediaKind(media.url);
  return (
    <View style={styles.section}>
      <Headline style={styles.inset}>What’s In A Weave?</Headline>
      <Paragraph style={styles.inset}>
        No weave drapes, breathes or catches the light like another. We have chosen fabrics in many of them:
        soft enough for a day off, and fine enough for a wedding.
      </Paragraph>
      {kind === 'image' && media.url ? (
        <UrlImage uri={media.url} resizeMode="cover" style={styles.media} />
      ) : null}
      {kind === 'video' && <StoryVideo video={media} isCurrent={isInView} style={styles.media} />}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: spacing.md, paddingVertical: 40 },
  inset: { marginHorizontal: spacing.md },
  media: { width: '100%', height: dimensions.fullWidth / 2.02, marginTop: spacing.small },
});
