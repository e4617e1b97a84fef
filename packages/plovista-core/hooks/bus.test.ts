import { addAction, addFilterByName, applyFiltersByName, defaultHooks, doAction } from './bus';

test('filters run by priority, then in the order they were added, and never wait', async () => {
  const add = (mark: string, priority?: number) => {
    const append = async (text: string | Promise<string>, end: string) => (await text) + mark + end;
    addFilterByName('text', 'test', append, priority);
  };
  add('c');
  add('e', 999999);
  add('a', 9);
  add('d');
  add('b', 9);
  const result = applyFiltersByName<string | Promise<string>>('text', '', ';');
  expect(result).toBeInstanceOf(Promise);
  expect(await result).toBe('a;b;c;d;e;');
});

let heard: string[] = [];
const listen = (name: string, priority?: number) =>
  addAction('event', name, () => void heard.push(name), priority);
const leave = (name: string) => defaultHooks.removeAction('event', name);

test.each<[what: string, change: () => void, now: string, next: string]>([
  ['adds an earlier one', () => listen('new', 9), 'a b c d', 'new a b c d'],
  ['adds one of the same priority', () => listen('new'), 'a b c new d', 'a b c new d'],
  ['leaves', () => leave('b'), 'a b c d', 'a c d'],
  ['removes the one before', () => leave('a'), 'a b c d', 'b c d'],
  ['removes the next', () => leave('c'), 'a b d', 'a b d'],
  ['leaves and comes back', () => [leave('b'), listen('b')], 'a b c b d', 'a c b d'],
])('while a hook runs, a callback %s', (_, change, now, next) => {
  listen('a');
  addAction('event', 'b', () => {
    heard.push('b');
    if (heard.length === 2) change();
  });
  listen('c');
  listen('d', 20);

  heard = [];
  doAction('event');
  expect(heard.join(' ')).toBe(now);
  const before = heard.length;
  doAction('event');
  expect(heard.slice(before).join(' ')).toBe(next);
  for (const name of ['new', 'a', 'b', 'c', 'd']) leave(name);
});

test('what is no function is left out, and reported', () => {
  const report = jest.spyOn(console, 'error').mockImplementation();
  addFilterByName('text-of-bundle', 'bundle', undefined as never);
  expect(applyFiltersByName('text-of-bundle', 1)).toBe(1);
  expect(report).toHaveBeenCalledWith(expect.stringContaining('bundle'));
  report.mockRestore();
});
