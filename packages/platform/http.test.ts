import { type HttpOptions, http } from './http';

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

test.each<[string, HttpOptions, () => Promise<Response>, string, number]>([
  ['a read whose line broke is', { isRead: true }, lost, '200', 2],
  ['a read that the server refused is not', { isRead: true }, status(503), 'Request failed', 1],
  ['a change, which may have been made, is not', {}, lost, 'Network request failed', 1],
])('posted again: %s', async (_, options, answer, outcome, requests) => {
  const fetch = jest.spyOn(globalThis, 'fetch').mockReset();
  fetch.mockImplementationOnce(answer).mockImplementation(status(200));
  const found = await http.post('https://shop.example', {}, options).then(
    (response) => String(response.status),
    (error: Error) => error.message,
  );
  expect(found).toContain(outcome);
  expect(fetch).toHaveBeenCalledTimes(requests);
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

test.each<[string, 'get' | 'post', begins: number, ends: number, outcome: string, after: number]>([
  ['a read that nobody answers', 'get', Number.POSITIVE_INFINITY, 0, 'No answer in time', 15_000],
  ['a change that nobody answers', 'post', Number.POSITIVE_INFINITY, 0, 'No answer in time', 60_000],
  ['a long answer on a slow line', 'get', 10_000, 50_000, 'all', 50_000],
  ['an answer that breaks off', 'get', 1_000, Number.POSITIVE_INFINITY, 'No answer in time', 60_000],
])('nobody waits without end, and no answer on its way is given up: %s', async (...line) => {
  const [, method, begins, ends, outcome, after] = line;
  jest.useFakeTimers();
  const begun = Date.now();
  const at = <T>(time: number, value: T, signal?: AbortSignal | null) =>
    new Promise<T>((resolve, reject) => {
      if (Number.isFinite(time)) setTimeout(resolve, begun + time - Date.now(), value);
      signal?.addEventListener('abort', () => reject(new Error('Aborted')));
    });
  jest.spyOn(globalThis, 'fetch').mockImplementation((_, init) => {
    const answer = new Response();
    // A client may give what has come by then.
    answer.text = () => at(ends, 'all', init?.signal).catch(() => 'half');
    return at(begins, answer, init?.signal);
  });
  let found: unknown;
  http[method]('https://shop.example').then(
    ({ data }) => {
      found = data;
    },
    (error: Error) => {
      found = error.message;
    },
  );
  await jest.advanceTimersByTimeAsync(after - 1);
  expect(found).toBeUndefined();
  await jest.advanceTimersByTimeAsync(1);
  expect(found).toBe(outcome);
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});
