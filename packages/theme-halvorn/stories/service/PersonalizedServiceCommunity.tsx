/*
 * Shows customers' films in a horizontal list, with words about shipping beneath. Two places
 * decide which film plays: listIndex, which follows the films in view, and the section's own index
 * against the page's currentIndex. Both must match, so all films rest when the shopper leaves the
 * section, while listIndex is kept for his return.
 */
import { FlatList, StyleSheet, View } from 'react-native';
import { listOf } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';
import { FadeRise } from '../Entrance';
import type { StorySectionProps } from '../StoryPageList';
import { Headline, Muted, Paragraph } from '../texts';
import { useFirstViewable } from '../useFirstViewable';
import { type CommunityEntry, CommunityVideoItem } from './CommunityVideoItem';

const { spacing } = HvnStyleTokens;

/** Customers who tell of their clothes, and how far those travel. */
export function PersonalizedServiceCommunity({
  index: section,
  currentIndex,
  scrollY,
}: Pick<StorySectionProps, 'index' | 'currentIndex' | 'scrollY'>) {
  // A film counts once the whole of it is in view. Each is fullWidth / 1.25 wide, so at 400 two of
  // them need 640 and can't both be whole. The hook's second value is spread on the list below;
  // FlatList doesn't accept a viewability callback that changes between renders, so one written
  // inline there would throw.
  const [listIndex, viewability] = useFirstViewable({ itemVisiblePercentThreshold: 100 });
  return (
    <View style={styles.section}>
      <FadeRise scrollY={scrollY} delay={200} style={styles.title}>
        <Headline>
          {'Don’t just take our word for it. '}
          <Muted>Hear from our community.</Muted>
          {'\u00A0'}
        </Headline>
      </FadeRise>
      <FlatList
        horizontal
        data={listOf<CommunityEntry>('personalised_service_community_list')}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item, index }) => (
          <CommunityVideoItem
            item={item}
            index={index}
            listIndex={listIndex}
            pause={section !== currentIndex}
          />
        )}
        {...viewability}
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.films}
      />
      <View style={styles.inset}>
        <HvnText face="medium" style={styles.countries}>
          100+ COUNTRIES SHIPPED
        </HvnText>
        <Paragraph style={styles.worldwide}>Worldwide Shipping Available</Paragraph>
        <HvnText face="medium" style={styles.free}>
          FREE SHIPPING ACROSS INDIA
        </HvnText>
      </View>
    </View>
  );
}

/**
 * The films' side padding belongs to the list's content: the first film starts in line with the
 * text, yet the films scroll to the edge of the window.
 */
const styles = StyleSheet.create({
  section: { marginTop: 80 },
  title: { maxWidth: '60%', marginStart: spacing.md, marginBottom: spacing.lg },
  films: { gap: spacing.base, paddingHorizontal: spacing.md },
  inset: { marginHorizontal: spacing.md },
  countries: { marginTop: spacing.xl },
  worldwide: { marginTop: spacing.base },
  free: { marginTop: spacing.lg },
});
