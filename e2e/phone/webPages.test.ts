/*
 * Opens a payment page on each platform, has the phone end its web pages, and expects the same
 * address to show again without a failure. Both tests share one backend.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { startBackend } from '../../local-backend/http';
import { services } from '../../local-backend/services';
import { logIn } from './logIn';
import { startPhone } from './phone';

const backend = await startBackend(services);
after(() => backend.close());

const address = 'https://shop.example/checkouts/1';

for (const platform of ['android', 'ios'] as const) {
  test(`on ${platform}, a payment page comes back that the phone has ended`, async () => {
    const phone = startPhone({ platform, hasFirebase: false, backendUrl: backend.url });
    after(phone.switchOff);
    await logIn(phone, backend.url);
    await phone.openPage('CheckoutPaymentWebview', { source: { uri: address } });
    await phone.see(address);
    phone.endWebPages();
    // Checked at once, without waiting: otherwise the last step could be content with a page that
    // had never gone.
    assert.ok(!phone.isShown(address));
    await phone.see(address);
    assert.deepEqual(phone.failures, []);
  });
}
