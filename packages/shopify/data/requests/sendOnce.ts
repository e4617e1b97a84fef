import isEqual from 'lodash/isEqual';

interface Sending<Answer> {
  send: () => Promise<Answer>;
  /** Looks whether it is there already, and gives what the shop would answer then. */
  findArrived: () => Promise<Answer | undefined>;
}

/**
 * For one kind of thing that would be there twice if it were sent again after its answer got lost. The result sends one; if
 * that is one whose answer was missing, it first looks whether it has arrived.
 */
export function createSendOnce<Sent, Answer>() {
  let unanswered: Sent[] = [];
  return async (sent: Sent, { send, findArrived }: Sending<Answer>): Promise<Answer> => {
    if (unanswered.some((one) => isEqual(one, sent))) {
      const arrived = await findArrived();
      unanswered = unanswered.filter((one) => !isEqual(one, sent));
      if (arrived) return arrived;
    }
    try {
      return await send();
    } catch (error) {
      unanswered.push(sent);
      throw error;
    }
  };
}
