import { isLate } from '@plovista/platform/http';
import { isRecent } from '@plovista/platform/isRecent';
import { copyRecords } from './copyRecords';

/** For how many milliseconds a read that nobody has needed yet is kept, or waited for. */
const waitingTime = 60_000;
/** For how many an answer then serves the other parts of the same screen. */
const sharedTime = 3_000;
/** For how many it is known that nobody answers, so that the parts of a screen don't wait for that one after the other. */
const silentTime = 1_000;

interface Read {
  answer: Promise<unknown>;
  begunAt: number;
  /** For how many milliseconds from then on it serves. */
  life: number;
  /** Nobody has answered it. */
  isSilent?: boolean;
}

const reads = new Map<string, Read>();

/** Reads what several parts of a screen show: a page, say, or the catalogue. */
export interface SharedRead<Answer> {
  /** The whole address, and all that the answer depends on: also the customer, where it is not the same for all. */
  key: string;
  read(): Promise<Answer>;
  /** Other answers serve only those who are waiting for them already. */
  isGood?(answer: NoInfer<Answer>): boolean;
}

function begin<Answer>({ key, read, isGood = () => true }: SharedRead<Answer>): Read {
  for (const [old, { begunAt, life }] of reads) if (!isRecent(begunAt, life)) reads.delete(old);
  const earlier = reads.get(key);
  if (earlier) return earlier;
  const answer = read();
  const begun: Read = { answer, begunAt: Date.now(), life: waitingTime };
  reads.set(key, begun);
  const end = (error?: unknown) => {
    begun.isSilent = isLate(error);
    begun.life = begun.isSilent ? Date.now() - begun.begunAt + silentTime : 0;
  };
  // One that `isGood` can't even look at is no answer either.
  answer.then((found) => isGood(found) || end()).catch(end);
  return begun;
}

/** Reads before anybody needs it. */
export const readAhead = <Answer>(shared: SharedRead<Answer>): void => void begin(shared);

/**
 * The parts of a screen that need the same at about the same time share one request. Each gets an answer of its own,
 * which it may change in place.
 */
export async function readOnce<Answer>(shared: SharedRead<Answer>): Promise<Answer> {
  const begun = begin(shared);
  const answer = await begun.answer;
  begun.life = Math.min(begun.life, Date.now() - begun.begunAt + sharedTime);
  return copyRecords(answer as Answer);
}

/** Has what nobody has answered asked for again at once. */
export function forgetSilence(): void {
  for (const [key, { isSilent }] of reads) if (isSilent) reads.delete(key);
}

/** Has everything read anew: for a shopper who reloads what he sees, and after a change that shows in it. */
export const forgetReads = (): void => reads.clear();
