/*
 * Renders `StoryPageList` with small sections and a mocked player, to check that a broken section
 * is contained and that only the right film plays. Scrolling is imitated by the list's own
 * viewability event, and screen changes by a hand-made navigation object.
 */
import { renderBlock } from '@plovista/app/testing/page';
import type { PlovistaVideoProps } from '@plovista/app/ui/PlovistaVideo';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { StoryPageList, type StorySectionProps } from './StoryPageList';
import { StoryVideo } from './StoryVideo';

/**
 * The sources of the films that are not paused. The mocked player updates it each time it renders,
 * so it tells what plays at that moment.
 */
const mockPlaying = new Set<string | undefined>();
jest.mock('@plovista/app/ui/PlovistaVideo', () => ({
  PlovistaVideo({ source, paused }: PlovistaVideoProps) {
    if (paused) mockPlaying.delete(source);
    else mockPlaying.add(source);
    return null;
  },
}));

const film = (url: string) =>
  function Section({ index, currentIndex }: StorySectionProps) {
    return (
      <>
        <Text>{url}</Text>
        <StoryVideo video={{ url }} isCurrent={index === currentIndex} />
      </>
    );
  };
/**
 * The order of the keys is the order on the page: `opening` has index 0 and `making` has index 1.
 */
const sections = { opening: film('opening'), making: film('making') };

/** What the list tells when the shopper has scrolled on. */
const seeOnly = (...places: number[]) =>
  fireEvent(screen.getByText('opening'), 'viewableItemsChanged', {
    viewableItems: places.map((index) => ({ index })),
  });

test('a section that can’t be drawn leaves the others standing', () => {
  // React reports a caught render error to the console too, which would clutter the test output.
  jest.spyOn(console, 'error').mockImplementation();
  const Broken = () => {
    throw new Error('Bad settings');
  };
  renderBlock((page) => <StoryPageList page={page} sections={{ Broken, ...sections }} />);
  expect(screen.getByText('opening')).toBeVisible();
});

test('the film of the section before the shopper plays, while no other screen lies over the page', () => {
  const isFocused = jest.fn(() => true);
  const hear = new Map<string, () => void>();
  const addListener = (event: string, listener: () => void) => {
    // Holds one listener for each event name, so a later one for the same event takes the place of
    // the first.
    hear.set(event, listener);
    return () => hear.delete(event);
  };
  renderBlock((page) => <StoryPageList page={page} sections={sections} />, {
    navigation: { isFocused, addListener },
  });
  // Leaving and coming back both go through the 'focus' listener; what differs is the answer that
  // `isFocused` gives by then.
  const leave = (isBack: boolean) => {
    isFocused.mockReturnValue(isBack);
    act(() => hear.get('focus')?.());
  };
  // No viewability event has come yet: the list starts with section 0 as the current one.
  expect([...mockPlaying]).toEqual(['opening']);
  seeOnly(1);
  expect([...mockPlaying]).toEqual(['making']);
  leave(false);
  expect([...mockPlaying]).toEqual([]);
  leave(true);
  // Coming back resumes the section at index 1, so the place on the page outlasts the other
  // screen.
  expect([...mockPlaying]).toEqual(['making']);
  // With no section in view there is no current index, so no film matches it and both are paused.
  seeOnly();
  expect([...mockPlaying]).toEqual([]);
});
