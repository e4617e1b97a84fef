import { AppState } from 'react-native';
import { doubtConnection, watchConnection } from './connection';
import { http } from './http';

const fetch = jest.spyOn(globalThis, 'fetch');
const tell = jest.fn();
let isThere: boolean;
let stop: () => void;

beforeEach(() => {
  jest.useFakeTimers();
  isThere = true;
  tell.mockClear();
  fetch.mockReset().mockImplementation(async () => {
    if (!isThere) throw new TypeError('Network request failed');
    return new Response(null, { status: 404 });
  });
  stop = watchConnection(tell);
});

afterEach(() => {
  stop();
  jest.useRealTimers();
});

test('a request without an answer has the shop asked until it can be reached again', async () => {
  isThere = false;
  await http.get('https://shop.example').catch(() => {});
  await jest.advanceTimersByTimeAsync(60_000);
  expect(tell).toHaveBeenLastCalledWith(false);
  // After a second, two, four and eight, and then every fifteen.
  expect(fetch.mock.calls.length).toBeLessThan(10);

  isThere = true;
  await jest.advanceTimersByTimeAsync(15_000);
  expect(tell).toHaveBeenLastCalledWith(true);
  const asked = fetch.mock.calls.length;
  await jest.advanceTimersByTimeAsync(60_000);
  expect(fetch).toHaveBeenCalledTimes(asked);
});

test('what fails by itself is no lost connection, and costs one question', async () => {
  await http.get('https://shop.example').catch(() => {});
  await jest.advanceTimersByTimeAsync(1_000);
  expect(fetch).toHaveBeenCalledTimes(1);
  for (let pictures = 0; pictures < 20; pictures += 1) doubtConnection();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(fetch).toHaveBeenCalledTimes(2);
  expect(tell.mock.calls).toEqual([[true]]);
});

test('nothing is asked behind another app, and at once when the shopper is back', async () => {
  stop();
  const listen = jest.spyOn(AppState, 'addEventListener');
  stop = watchConnection(tell);
  const { currentState } = AppState;
  AppState.currentState = 'background';
  doubtConnection();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(fetch).not.toHaveBeenCalled();
  AppState.currentState = currentState;
  listen.mock.calls.at(-1)?.[1]('active');
  await jest.advanceTimersByTimeAsync(0);
  expect(tell.mock.calls).toEqual([[true]]);
});
