import { play } from './testing/play';

/** `PLAYS=5000` has thousands played, `FIRST_PLAY=77` begins with the one of that number. */
const first = Number(process.env.FIRST_PLAY ?? 1);
const count = Number(process.env.PLAYS ?? 12);

beforeAll(() => {
  process.env.EXPO_PUBLIC_BACKEND_URL = 'http://shop.example';
  jest.spyOn(console, 'error').mockImplementation();
});

afterAll(() => {
  delete process.env.EXPO_PUBLIC_BACKEND_URL;
  jest.useRealTimers();
});

test(
  'whatever two phones do, a bag holds what was last seen confirmed, and nothing that was bought',
  async () => {
    const wrong: string[] = [];
    for (let number = first; number < first + count; number += 1) {
      jest.useFakeTimers({
        now: Date.parse('2026-01-05T10:00:00Z'),
        doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'],
      });
      const story = await play(number);
      if (story) wrong.push(`Play ${number}:\n${story}`);
    }
    if (wrong.length > 0) throw new Error(`${wrong.length} of ${count} went wrong.\n\n${wrong.join('\n\n')}`);
  },
  600_000 + count * 10_000,
);
