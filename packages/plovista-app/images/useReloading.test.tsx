/*
 * Drives the hook by hand, without an image: a test reports failure or success as a view would and
 * reads the key, whose change means another load. Fake timers let the pauses pass at once. The
 * sets of failed addresses and waiting pictures belong to the module, so pictures opened side by
 * side affect each other.
 */
import { focusManager, onlineManager } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react-native';
import { useReloading } from './useReloading';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

function open(uri: string) {
  const { result, rerender } = renderHook((props: { uri: string }) => useReloading(props.uri), {
    initialProps: { uri },
  });
  return {
    // Read from the latest result at each call, since every draw returns new functions that hold
    // the state of that draw.
    key: () => result.current[0],
    fail: () => act(() => result.current[1]()),
    succeed: () => act(() => result.current[2]()),
    handTo: (next: string) => rerender({ uri: next }),
  };
}

const pass = (ms: number) => act(() => void jest.advanceTimersByTime(ms));
/** As long as any picture could take to be given up. */
const long = 3_600_000;

/** Has a picture fail until it is given up. Counts how often it was loaded. */
function giveUp(picture: ReturnType<typeof open>): number {
  // The first load counts too: three pauses bring three more, and after the fourth failure the key
  // stays, which gives 4.
  let loads = 1;
  for (let last = picture.key(); ; last = picture.key()) {
    picture.fail();
    pass(long);
    if (picture.key() === last) return loads;
    loads += 1;
  }
}

test('a picture that is gone is asked for a few times, and not without end', () => {
  expect(giveUp(open('gone.jpg'))).toBe(4);
});

// Going to false first makes the step to true a change, which is what the managers report.
test.each([
  ['the phone is online again', () => [false, true].forEach((is) => void onlineManager.setOnline(is))],
  [
    'the shopper comes back to the app',
    () => [false, true].forEach((is) => void focusManager.setFocused(is)),
  ],
])(
  'a picture that was given up is loaded when %s, again if need be, and one that is there is not',
  (_, happen) => {
    const [failed, shown] = [open('failed.jpg'), open('shown.jpg')];
    giveUp(failed);
    const [failedKey, shownKey] = [failed.key(), shown.key()];
    act(happen);
    expect(failed.key()).not.toBe(failedKey);
    expect(shown.key()).toBe(shownKey);
    // That may come too early, so it gets as many chances as at first.
    expect(giveUp(failed)).toBe(4);
  },
);

test('a picture that was given up is loaded once another one that had failed is there after all', () => {
  const [icon, photo] = [open('icon.jpg'), open('photo.jpg')];
  for (let loads = 0; loads < 4; loads += 1) {
    icon.fail();
    pass(long);
  }
  const key = icon.key();
  // This address never failed, so its success says nothing about the connection and wakes nobody.
  open('new.jpg').succeed();
  expect(icon.key()).toBe(key);
  photo.fail();
  pass(long);
  photo.succeed();
  expect(icon.key()).toBe(key + 1);
  icon.fail();
  // The earlier success has already taken photo.jpg off the failed ones, so a second one leaves
  // the icon waiting.
  photo.succeed();
  expect(icon.key()).toBe(key + 1);
});

test('the failure of one picture does not stick to the next one in its view', () => {
  const picture = open('a.jpg');
  picture.fail();
  // A state counts only for its own address, so b.jpg starts at key 0.
  picture.handTo('b.jpg');
  const key = picture.key();
  pass(long);
  expect(picture.key()).toBe(key);
});
