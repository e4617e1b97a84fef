/*
 * Puts one product into the bag and counts how often each of three services is told: one through
 * the body of a network request, two through console messages.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { startApp } from './app';
import { putIntoBag, signIn } from './shopper';

const app = await startApp();

test('each service hears once of what is put into the bag, by the name that it expects', async () => {
  const page = await signIn(app);
  // The services of a phone write on the console here.
  const told: string[] = [];
  page.on('console', (message) => told.push(message.text()));
  // Listening starts before the product is added, and the promise is awaited only afterwards, so
  // an early request isn't missed.
  const batch = page.waitForRequest((request) =>
    Boolean(request.postData()?.includes('"product_added_to_cart"')),
  );
  await putIntoBag(page, 'Silk Knit Tie');

  const { events } = (await batch).postDataJSON() as { events: { event_name: string }[] };
  // Compares beginnings, because a console entry may go on with details after the event's name.
  const times = (list: string[], start: string) => list.filter((entry) => entry.startsWith(start)).length;
  const collected = events.map(({ event_name }) => event_name);
  assert.equal(times(collected, 'product_added_to_cart'), 1);
  assert.equal(times(told, 'Firebase logEvent add_to_cart'), 1);
  assert.equal(times(told, 'Klaviyo createEvent App Added to Cart'), 1);
});
