import { log, logError } from '@plovista/core/log/developerLog';
import type { ActionHandler, ActionTable } from '@plovista/core/types';
import { push } from '@plovista/platform/push';

/** A phone without push messages goes on without them. */
const withTopic =
  (change: (topic: string) => Promise<void>, done: string): ActionHandler<'SUBSCRIBE_TO_PUSH_TOPIC'> =>
  async ({ params }) => {
    const topic = String(params?.topic ?? '');
    try {
      await change(topic);
      log(done, topic);
    } catch (error) {
      logError('error Subscribing to notification', topic, error);
    }
  };

declare module '@plovista/core/hooks/points' {
  interface Actions {
    SUBSCRIBE_TO_PUSH_TOPIC: { params?: { topic?: string } };
    UNSUBSCRIBE_FROM_PUSH_TOPIC: { params?: { topic?: string } };
    SEND_LOCAL_NOTIFICATION: object;
    TRIGGER_LOCAL_NOTIFICATION: object;
  }
}

/** Which push messages this device gets. */
export const pushActions: ActionTable = {
  SUBSCRIBE_TO_PUSH_TOPIC: withTopic(push.subscribe, 'subscribed to '),
  UNSUBSCRIBE_FROM_PUSH_TOPIC: withTopic(push.unsubscribe, 'Unsubscribed fom the topic!'),
  // Older pages name these two. The app itself shows no notifications: they come from the push service.
  SEND_LOCAL_NOTIFICATION: () => undefined,
  TRIGGER_LOCAL_NOTIFICATION: () => undefined,
};
