/*
 * Explains thread count with a text, a film and a strip of cards taken from the settings. The one
 * piece of state is whether the block is in view: the viewable-items hook reports it for this
 * `clientId`, and the film receives it as `isCurrent`. The cards do not depend on it.
 */
import { useViewableItems } from '@plovista/app/page/useViewableItems';
import type { BlockViewProps } from '@plovista/app/types';
import { startsSilent } from '@plovista/platform/filmSound';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { listOf, type Media, mediaOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { CardStrip } from '../CardStrip';
import { StoryVideo } from '../StoryVideo';
import { Headline, Muted, Paragraph } from '../texts';

const { dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

interface ThreadCount {
  image?: Media;
  title?: string;
}

/** What the fineness of a thread does for a shirt: told by a film, and a card for each kind. */
export function AboutThreadCount({ clientId }: Pick<BlockViewProps, 'clientId'>) {
  // Starts as false, so the film is not current until the listener has reported the block as
  // visible.
  const [isInView, setInView] = useState(false);
  // The state setter is itself the listener. React keeps its identity from one render to the next,
  // so the hook is not handed a new function each time.
  useViewableItems({ clientId, enabled: true, visibilityListener: setInView });
  // A missing list becomes an empty one, so the text and the film still appear above a strip
  // without cards.
  const counts = listOf<ThreadCount>('gentleman_cut_thread_details') ?? [];
  return (
    <View style={styles.section}>
      <View style={styles.inset}>
        <Headline>
          {'Why Does '}
          <Muted>Thread Count</Muted>
          {' Matter?'}
        </Headline>
        <Paragraph>
          The thread count says how fine the yarns are that go into an inch of fabric. Ours are twisted from
          two threads each, and their counts are among the highest that can be woven.
        </Paragraph>
        <StoryVideo
          video={mediaOf('gentleman_cut_thread_video')}
          isCurrent={isInView}
          muted={startsSilent}
          style={styles.film}
        />
      </View>
      <CardStrip>
        {counts.map(({ image, title }, index) => (
          <View key={index} style={styles.card}>
            <View style={styles.picture}>
              {image?.url ? <UrlImage uri={image.url} resizeMode="contain" style={styles.filling} /> : null}
            </View>
            <HvnText>{title}</HvnText>
          </View>
        ))}
      </CardStrip>
    </View>
  );
}

/**
 * The picture's frame has a fixed height, so a card whose picture is missing keeps its title level
 * with the others. With a full width of 390 a card is about 238 wide and its frame about 310 high.
 */
const styles = StyleSheet.create({
  section: { gap: spacing.lg, paddingVertical: 40 },
  inset: { gap: spacing.md, marginHorizontal: spacing.md },
  film: { height: fullWidth / 1.6, marginTop: spacing.small },
  card: { gap: spacing.base, width: fullWidth / 1.64 },
  picture: { height: fullWidth / 1.26 },
  filling: { width: '100%', height: '100%' },
});
