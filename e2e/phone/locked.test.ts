import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { startBackend } from '../../local-backend/http';
import { services } from '../../local-backend/services';
import { greeting, logIn } from './logIn';
import { newMemory, startPhone } from './phone';

const backend = await startBackend(services);
after(() => backend.close());

test('a message that starts the app on a locked iPhone costs its customer nothing', async () => {
  const memory = newMemory();
  const options = { platform: 'ios', hasFirebase: true, backendUrl: backend.url, memory } as const;
  const first = startPhone(options);
  try {
    await logIn(first, backend.url);
    await first.tap('White Irish Linen Shirt');
    // His measures are with the shop, and spare him the choice of a size.
    await first.see('EDIT CUSTOM SIZE');
    await first.tap('ADD TO BAG');
    await first.see('Item successfully added to bag');
    await first.rest();
  } finally {
    first.switchOff();
  }

  const { stored, secrets } = structuredClone(memory);
  const readBag = (texts: Map<string, string>) => {
    const { shopifyCart: bag } = JSON.parse(texts.get('app-Storage') ?? '').state;
    return { id: bag.id, pieces: bag.lines.nodes.map(({ quantity }: { quantity: number }) => quantity) };
  };
  memory.isLocked = true;
  const second = startPhone(options);
  try {
    // By then the shop's configuration has come, and a start that did not wait would have gone on.
    await new Promise((resolve) => setTimeout(resolve, 5000));
    second.unlock();
    await second.see(greeting);
    await second.rest();
    assert.deepEqual(readBag(memory.stored), readBag(stored));
    // The shop may have renewed the token meanwhile.
    assert.deepEqual([...memory.secrets.keys()], [...secrets.keys()]);
    assert.deepEqual(second.failures, []);
  } finally {
    second.switchOff();
  }
});
