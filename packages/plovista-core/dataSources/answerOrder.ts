import { sameData } from './values';

export interface Outcome<T> {
  onAnswer(answer: T): void;
  onFailure(error: unknown): void;
}

/** Waits for an answer and hands its outcome on while that still counts. */
export type Follow = <T>(question: unknown, pending: Promise<T>, outcome: Outcome<T>) => Promise<void>;

/**
 * Keeps a late answer from replacing a newer one's. The outcome of a run is dropped once a newer run has answered,
 * or when a newer run asked for something else; one that only repeats the question leaves it standing.
 */
export function createAnswerOrder(): Follow {
  let runs = 0;
  let lastQuestion: unknown;
  /** The run that last asked for something new, and the newest that has answered. */
  let askedAnew = 0;
  let answered = 0;

  return (question, pending, { onAnswer, onFailure }) => {
    runs += 1;
    const run = runs;
    if (run === 1 || !sameData(question, lastQuestion)) askedAnew = run;
    lastQuestion = question;

    const counts = () => run >= askedAnew && run > answered;
    return pending.then(
      (answer) => {
        if (!counts()) return;
        answered = run;
        onAnswer(answer);
      },
      (error) => {
        if (counts()) onFailure(error);
      },
    );
  };
}
