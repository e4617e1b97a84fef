/** An iPhone that has not been unlocked since it was switched on gives nothing that is stored, and takes nothing. */
export const phoneLock = { isLocked: false };

/** The same work, which fails on a locked phone. */
export const unlessLocked =
  <Given extends unknown[], Result>(message: string, work: (...given: Given) => Promise<Result>) =>
  async (...given: Given): Promise<Result> => {
    if (phoneLock.isLocked) throw new Error(message);
    return work(...given);
  };
