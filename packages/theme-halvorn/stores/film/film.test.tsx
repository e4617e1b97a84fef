/*
 * Tests the film block with a fake player in place of expo-video and with fake timers. The tests
 * press buttons or call slider handlers, send player events through `tell`, and then read either
 * the screen or the fake player's fields.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { humanizeVideoDuration } from './humanizeVideoDuration';
import { StoreVideo } from './StoreVideo';

type Listener = () => void;

/**
 * Keeps one listener for each event name; a later one takes the place of the earlier.
 */
const mockListeners = new Map<string, Listener>();
const mockPlayer = {
  isPlaying: false,
  currentTime: 0,
  duration: 90,
  play() {
    this.isPlaying = true;
  },
  pause() {
    this.isPlaying = false;
  },
  addListener(name: string, listener: Listener) {
    mockListeners.set(name, listener);
    return { remove: () => mockListeners.delete(name) };
  },
};
// Jest lifts this call above the imports, which is why the names it uses must begin with `mock`.
// `mockPlayer` is read when the hook runs, by which time it has been set.
jest.mock('expo-video', () => ({ useVideoPlayer: () => mockPlayer, VideoView: () => null }));

beforeEach(() => {
  jest.useFakeTimers();
  // The tests share one player object, so what the last one left in it is put back.
  Object.assign(mockPlayer, { isPlaying: false, currentTime: 0 });
});
afterEach(() => jest.useRealTimers());

const film = { videoURL: 'https://shop/stores.mp4', logo: { url: 'https://shop/stores.png' } };
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const tell = (event: string) => act(() => mockListeners.get(event)?.());
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

// 65.9 is cut to 65, which is 1 minute and 5 seconds. 3605 is 1 hour, 0 minutes and 5 seconds, and
// the minutes get two digits because hours stand before them.
test.each([
  [0, '0:00'],
  [65.9, '1:05'],
  [3605, '1:00:05'],
  [Number.NaN, '0:00'],
])('%s seconds read %s', (seconds, text) => expect(humanizeVideoDuration(seconds)).toBe(text));

test('the film plays on a tap, and stops for good when something else is in front of it', () => {
  const { page } = renderBlock(StoreVideo, { attributes: film });
  // Changes the page's state, then tells whether the player still runs.
  const plays = (state: object) => {
    act(() => page().setPageState(state));
    return mockPlayer.isPlaying;
  };
  expect(mockPlayer.isPlaying).toBe(false);
  press('Play');
  expect(plays({ isVideoVisible: true })).toBe(true);
  // The entries run in order: the first hides the film, the second shows it again without starting
  // it.
  expect([plays({ isVideoVisible: false }), plays({ isVideoVisible: true })]).toEqual([false, false]);
  press('Play');
  expect([plays({ isModalVisible: true }), plays({ isModalVisible: false })]).toEqual([false, false]);
});

test('a dragged marker holds the film, which plays on from where it is let go, and ends at its start', () => {
  renderBlock(StoreVideo, { attributes: film });
  // Makes the block learn the length of 90 seconds, which the clock and the slider's maximum below
  // depend on.
  tell('statusChange');
  expect(screen.getByText('0:00 / 1:30')).toBeVisible();
  press('Play');
  const slider = screen.UNSAFE_getByProps({ minimumValue: 0, maximumValue: 90 });
  act(() => slider.props.onValueChange([30]));
  act(() => slider.props.onValueChange([45]));
  // While dragged, the player stays at 0 and the clock already reads 45 seconds.
  expect(mockPlayer).toMatchObject({ isPlaying: false, currentTime: 0 });
  expect(screen.getByText('0:45 / 1:30')).toBeVisible();
  act(() => slider.props.onSlidingComplete([45]));
  expect(mockPlayer).toMatchObject({ isPlaying: true, currentTime: 45 });
  tell('playToEnd');
  expect(mockPlayer).toMatchObject({ isPlaying: false, currentTime: 0 });
});

test('the controls go by themselves while the film plays, and come back when it stops', () => {
  renderBlock(StoreVideo, { attributes: film });
  const areShown = () => screen.queryByRole('button', { name: /^(Play|Pause)$/ }) !== null;
  // The controls stay 5000 ms and fade for 300 ms: they are still there at 4900 and gone at 5400.
  wait(4900);
  expect(areShown()).toBe(true);
  wait(500);
  expect(areShown()).toBe(false);
  press('Show controls');
  press('Play');
  wait(5400);
  expect(areShown()).toBe(false);
  tell('playToEnd');
  // Twice the usual stay, to show that a film that has played keeps its controls once it stops.
  wait(10_000);
  expect(areShown()).toBe(true);
});

test('without a film there is only the name', () => {
  renderBlock(StoreVideo, { attributes: { logo: film.logo } });
  expect(screen.queryByTestId('store-film')).toBeNull();
});
