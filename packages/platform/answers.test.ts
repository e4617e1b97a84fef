import { expectAnswer, expectDone } from './answers';

/** What comes with status 200: the body, whether it answers a question, and whether it says that something was done. */
test.each<[body: unknown, isAnswer: boolean, isDone: boolean]>([
  [{ success: true }, true, true],
  [{}, true, true],
  [{ content: [], error: null, errors: [] }, true, true],
  [{ success: false }, true, false],
  ['OK', false, true],
  ['', false, false],
  ['\n<!doctype html><title>Back soon</title>', false, false],
  [null, false, false],
  [{ error: 'Not from the app' }, false, false],
  [{ errors: [{ message: 'Throttled' }] }, false, false],
  [{ status: 503, message: 'Later' }, false, false],
])('%j is an answer: %s, says that it was done: %s', (data, isAnswer, isDone) => {
  const passes = (check: typeof expectAnswer) => {
    const response = { status: 200, headers: {}, data };
    try {
      return check(response) === response;
    } catch {
      return false;
    }
  };
  expect([passes(expectAnswer), passes(expectDone)]).toEqual([isAnswer, isDone]);
});
