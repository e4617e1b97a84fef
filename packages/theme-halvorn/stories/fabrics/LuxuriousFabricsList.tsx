/*
 * Turns a list from the settings into a column of touchable topics, each with an optional picture,
 * a heading beside an arrow, and a description. The scroll value goes down to the picture and the
 * heading. A press sends the topic's action up through `onAction`.
 */
import { StyleSheet, View } from 'react-native';
import { CrossArrowSvg } from '../../icons/CrossArrowSvg';
import { listOf, type Media } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { FadeRise } from '../Entrance';
import { actionOf, type EntryAction } from '../entryAction';
import type { StorySectionProps } from '../StoryPageList';
import { StoryPicture } from '../StoryPicture';
import { Headline, Paragraph } from '../texts';

const { dimensions, spacing } = HvnStyleTokens;

/**
 * The type argument of `listOf` checks nothing at run time, so each field is optional and the
 * markup has to cope without it.
 */
interface FabricTopic {
  image?: Media;
  title?: string;
  description?: string;
  action?: EntryAction;
}

/** What there is to know about fabrics, a page each. */
export function LuxuriousFabricsList({ scrollY, onAction }: Pick<StorySectionProps, 'scrollY' | 'onAction'>) {
  const topics = listOf<FabricTopic>('luxurious_fabrics');
  // Without a list nothing is drawn, not even the section's top margin of 80.
  if (!topics) return null;
  return (
    <View style={styles.section}>
      {topics.map((topic, index) => {
        // Resolved while rendering and kept by the press handler. A topic without an action still
        // shows, and pressing it does nothing.
        const action = actionOf(topic);
        // Position serves as the key and also staggers the headings: the first has a delay of 0,
        // the second 150, the third 300.
        return (
          <GuardedTouchable
            key={index}
            activeOpacity={0.8}
            onPress={() => void (action && onAction?.(action))}
          >
            {topic.image?.url ? (
              <StoryPicture
                scrollY={scrollY}
                image={topic.image}
                resizeMode="stretch"
                style={styles.picture}
              />
            ) : null}
            <FadeRise scrollY={scrollY} delay={150 * index} style={styles.title}>
              <View style={styles.line}>
                <Headline>{topic.title}</Headline>
                <CrossArrowSvg width={14} height={14} />
              </View>
            </FadeRise>
            <Paragraph style={styles.text}>{topic.description}</Paragraph>
          </GuardedTouchable>
        );
      })}
    </View>
  );
}

/**
 * The space below a picture belongs to the picture's own style, so a topic without one begins
 * directly with its heading.
 */
const styles = StyleSheet.create({
  section: { gap: 40, marginTop: 80 },
  picture: { height: dimensions.fullWidth / 1.02, marginBottom: spacing.md },
  title: { marginHorizontal: spacing.md },
  line: { flexDirection: 'row', alignItems: 'center', gap: spacing.semiLg },
  text: { maxWidth: '75%', marginTop: spacing.small, marginStart: spacing.md },
});
