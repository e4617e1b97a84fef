import { logError } from '@plovista/core/log/developerLog';

/** What plug-ins and themes have made of a value. When they fail, or answer nothing, it stays as it is. */
export async function orUnchanged<T>(value: T, answer: Promise<T | null | undefined>): Promise<T> {
  try {
    return (await answer) ?? value;
  } catch (error) {
    logError('A function of a plug-in failed', error);
    return value;
  }
}
