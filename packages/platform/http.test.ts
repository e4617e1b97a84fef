import { http } from './http';

const lost = () => Promise.reject(new TypeError('Network request failed'));
const status = (code: number) => async () => new Response('{}', { status: code });

test.each<[string, (() => Promise<Response>)[], number | string, number]>([
  ['the server failed once', [status(503), status(200)], 200, 2],
  ['the connection broke once', [lost, status(200)], 200, 2],
  ['there is no network', [lost, lost, status(200)], 'Network request failed', 2],
  ['it was refused', [status(404), status(200)], 'Request failed with status code 404', 1],
])('a request is made again at most once, where that may help: %s', async (_, answers, outcome, requests) => {
  const fetch = jest.spyOn(globalThis, 'fetch').mockReset();
  for (const answer of answers) fetch.mockImplementationOnce(answer);
  const found = await http.getWithRetry('https://shop.example').then(
    (answer) => answer.status,
    (error: Error) => error.message,
  );
  expect([found, fetch.mock.calls.length]).toEqual([outcome, requests]);
});

test('who has waited for a failure does not wait for a second one', async () => {
  jest.useFakeTimers();
  const slowly = () =>
    new Promise<Response>((_, fail) => setTimeout(() => fail(new Error('No such host')), 10_000));
  const fetch = jest.spyOn(globalThis, 'fetch').mockReset().mockImplementation(slowly);
  const failure = http.getWithRetry('https://shop.example').catch((error: Error) => error.message);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await failure).toBe('No such host');
  expect(fetch).toHaveBeenCalledTimes(1);
});
