import isEqual from 'lodash/isEqual';

interface Sending<Answer> {
  send: () => Promise<Answer>;
  /** Looks whether it is there already, and gives what the shop would answer then. */
  findArrived: () => Promise<Answer | undefined>;
}

/**
 * For one kind of thing that would be there twice if it were sent again after its answer got lost. The result sends one; if
 * that is the one whose answer was missing, it first looks whether it has arrived.
 */
export function createSendOnce<Sent, Answer>() {
  let unanswered: Sent | undefined;
  return async (sent: Sent, { send, findArrived }: Sending<Answer>): Promise<Answer> => {
    if (isEqual(sent, unanswered)) {
      const arrived = await findArrived();
      unanswered = undefined;
      if (arrived) return arrived;
    }
    try {
      return await send();
    } catch (error) {
      unanswered = sent;
      throw error;
    }
  };
}
