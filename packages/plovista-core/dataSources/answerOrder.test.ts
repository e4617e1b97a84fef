/*
 * Plays runs against `createAnswerOrder` in a table of cases. Each case lists the questions in the
 * order they are asked, then the order in which the runs settle, and last the outcomes that must
 * have been handed on. Runs are numbered from 1.
 */
import { createAnswerOrder } from './answerOrder';

/** Starts runs for the questions, settles them in the given order, and tells whose outcome was handed on. */
async function play(questions: string[], settled: [run: number, outcome: 'answers' | 'fails'][]) {
  const follow = createAnswerOrder();
  const seen: string[] = [];
  const runs = questions.map((question, index) => {
    const settle = { answers: (_: unknown) => {}, fails: (_: unknown) => {} };
    // The executor runs at once, so `settle` holds the real functions before anything is settled.
    const pending = new Promise((answers, fails) => Object.assign(settle, { answers, fails }));
    const followed = follow(question, pending, {
      onAnswer: () => seen.push(`${index + 1} answers`),
      onFailure: () => seen.push(`${index + 1} fails`),
    });
    return { settle, followed };
  });
  for (const [number, outcome] of settled) {
    const run = runs[number - 1];
    run?.settle[outcome](undefined);
    // Waiting here lets one outcome take effect before the next run settles. It does not reject
    // for "fails", because `follow` handles the error.
    await run?.followed;
  }
  return seen;
}

// In the last case run 2 fails and `answered` stays 0, so run 1 still counts and its answer is
// handed on.
test.each<[string, string[], [number, 'answers' | 'fails'][], string[]]>([
  [
    'another question drops the older run',
    ['A', 'B'],
    [
      [2, 'answers'],
      [1, 'answers'],
    ],
    ['2 answers'],
  ],
  [
    'so it does before it has answered',
    ['A', 'B'],
    [
      [1, 'fails'],
      [2, 'answers'],
    ],
    ['2 answers'],
  ],
  [
    'also when the first question comes back',
    ['A', 'B', 'A'],
    [
      [1, 'answers'],
      [3, 'answers'],
    ],
    ['3 answers'],
  ],
  [
    'a repeated question leaves it standing',
    ['A', 'A'],
    [
      [1, 'answers'],
      [2, 'answers'],
    ],
    ['1 answers', '2 answers'],
  ],
  [
    'until the newer run has answered',
    ['A', 'A'],
    [
      [2, 'answers'],
      [1, 'fails'],
    ],
    ['2 answers'],
  ],
  [
    'a failure is no answer',
    ['A', 'A'],
    [
      [2, 'fails'],
      [1, 'answers'],
    ],
    ['2 fails', '1 answers'],
  ],
])('%s', async (_name, questions, settled, seen) => {
  expect(await play(questions, settled)).toEqual(seen);
});
