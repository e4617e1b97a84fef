import type { BlockViewProps } from '@plovista/app/types';
import { ErrorBoundary } from '@plovista/core/services/ErrorBoundary';
import { type ReactNode, useState } from 'react';
import { Animated, FlatList } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { useFirstViewable } from './useFirstViewable';

/** What each section of a story page is given: the properties of the page's block, and where the shopper is. */
export interface StorySectionProps extends BlockViewProps {
  /** How far the page is scrolled. Entrances follow it. */
  scrollY: Animated.Value;
  /** The section's place on the page. */
  index: number;
  /** The first section that the shopper has before him, if he has one. Its film plays. */
  currentIndex?: number;
  /** How much the shopper sees of the page at a time: the window, but for the bars above and below. */
  viewHeight: number;
}

type StorySection = (props: StorySectionProps) => ReactNode;

interface StoryPageListProps {
  /** The properties of the page's block. */
  page: BlockViewProps;
  /** In their order on the page. */
  sections: Record<string, StorySection>;
  /** Stands above the sections, and never counts as one: its index is that of the first of them. */
  Header?: StorySection;
  /** The part of the list, in percent, that a section must cover to be before the shopper. */
  threshold?: number;
  /** How many sections are drawn at first and at a time, and how many screens around the shopper stay drawn. */
  batch?: number;
  windowSize?: number;
  /** The room below the last section. */
  endSpace?: number;
}

/** A chapter of the brand's story: a page that is a list of sections, of which each is a file of its own. */
export function StoryPageList({
  page,
  sections,
  Header,
  threshold = 80,
  batch = 3,
  windowSize = 5,
  endSpace = 60,
}: StoryPageListProps) {
  const { bottom } = useSafeAreaInsets();
  const [scrollY] = useState(() => new Animated.Value(0));
  const [currentIndex, viewability] = useFirstViewable({ viewAreaCoveragePercentThreshold: threshold }, 0);
  const [viewHeight, setViewHeight] = useState(HvnStyleTokens.dimensions.fullHeight);
  const place = { scrollY, currentIndex, viewHeight };
  return (
    <FlatList
      data={Object.entries(sections)}
      keyExtractor={([key]) => key}
      renderItem={({ item: [name, Section], index }) => (
        <ErrorBoundary name={`The section ${name} of a story`}>
          <Section {...page} {...place} index={index} />
        </ErrorBoundary>
      )}
      ListHeaderComponent={Header && <Header {...page} {...place} index={0} />}
      {...viewability}
      onLayout={({ nativeEvent }) => setViewHeight(nativeEvent.layout.height)}
      onScroll={({ nativeEvent }) => scrollY.setValue(nativeEvent.contentOffset.y)}
      scrollEventThrottle={16}
      bounces={false}
      overScrollMode="never"
      showsVerticalScrollIndicator={false}
      initialNumToRender={batch}
      maxToRenderPerBatch={batch}
      windowSize={windowSize}
      removeClippedSubviews={false}
      contentContainerStyle={{ paddingBottom: endSpace + bottom }}
    />
  );
}
