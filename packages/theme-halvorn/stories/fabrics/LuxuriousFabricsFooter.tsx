/*
 * Draws the list of plies from the settings, each with a film, a title and a description, and
 * below them an invitation to the stores. The films are given the section's index and not one of
 * their own, so they all start and pause together as the section becomes current or stops being
 * so.
 */
import { StyleSheet, View } from 'react-native';
import { listOf, type Media } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { FadeRise } from '../Entrance';
import { FindStoreButton } from '../FindStoreButton';
import type { StorySectionProps } from '../StoryPageList';
import { StoryVideo } from '../StoryVideo';
import { Headline, Muted, Paragraph } from '../texts';

const { dimensions, spacing } = HvnStyleTokens;

/**
 * Each field may be missing. Without a film, StoryVideo leaves an empty frame of the same height,
 * so the texts keep their place.
 */
interface Ply {
  title?: string;
  description?: string;
  video?: Media;
}

/** How threads are twisted, and where there is more to touch. */
export function LuxuriousFabricsFooter({
  scrollY,
  onAction,
  index,
  currentIndex,
}: Pick<StorySectionProps, 'scrollY' | 'onAction' | 'index' | 'currentIndex'>) {
  const plies = listOf<Ply>('luxurious_fabrics_ply');
  // Without a list the whole section goes, the invitation and the store button included.
  if (!plies) return null;
  return (
    <View style={styles.section}>
      <View style={styles.plies}>
        {plies.map(({ title, description, video }, place) => (
          <View key={place}>
            <StoryVideo video={video} isCurrent={index === currentIndex} style={styles.video} />
            <Headline style={styles.title}>{title}</Headline>
            <Paragraph style={styles.text}>{description}</Paragraph>
          </View>
        ))}
      </View>
      <View style={styles.end}>
        <FadeRise scrollY={scrollY} delay={100}>
          <Headline style={styles.right}>
            {'Spoil yourself at our '}
            <Muted>stores</Muted>
            {', with '}
            <Muted>thrice the number of fabrics</Muted>
            {' available online.'}
          </Headline>
        </FadeRise>
        <FindStoreButton onAction={onAction} containerStyle={styles.button} />
      </View>
    </View>
  );
}

/**
 * The film's height follows the screen's width, about 382 at 390, so the frame is nearly square on
 * any screen. `gap` puts space only between the plies; the distance to the invitation comes from
 * the top margin of `end`.
 */
const styles = StyleSheet.create({
  section: { marginTop: 80 },
  plies: { gap: 40 },
  video: { height: dimensions.fullWidth / 1.02 },
  title: { marginTop: spacing.md, marginHorizontal: spacing.md },
  text: { maxWidth: '75%', marginTop: spacing.small, marginStart: spacing.md },
  end: { alignSelf: 'flex-end', maxWidth: '80%', marginTop: spacing.xl, marginEnd: spacing.md },
  right: { textAlign: 'right' },
  button: { alignSelf: 'flex-end', marginTop: spacing.small, marginHorizontal: 0 },
});
