/*
 * Walks one phone per platform through an address form and then a store page reached from a
 * header, both against a single backend that starts before the tests are declared and closes after
 * them.
 */
import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { startBackend } from '../../local-backend/http';
import { services } from '../../local-backend/services';
import { logIn } from './logIn';
import { startPhone } from './phone';

const backend = await startBackend(services);
after(() => backend.close());

for (const platform of ['android', 'ios'] as const) {
  test(`on ${platform}, a form stays in reach above the keyboard, and a header shows its own sheet`, async () => {
    const phone = startPhone({ platform, hasFirebase: false, backendUrl: backend.url });
    after(phone.switchOff);
    await logIn(phone, backend.url);

    await phone.openPage('addressFields');
    await phone.see('Pin Code');
    await phone.rest();
    phone.scrollDown();
    await phone.type('Pin Code', '411001');
    await phone.rest();
    // Typing may have brought up the keyboard, so the field is looked for only after the phone has
    // come to rest.
    assert.ok(phone.isInSight('Pin Code'));
    phone.scrollDown();
    assert.ok(phone.isInSight('Add Address'));
    await phone.goBack();

    await phone.openPage('nearest-store');
    await phone.tap('400050');
    await phone.see('Find your nearest store');
    // Failures gather in a list instead of ending the test, so it is read last to cover both
    // pages.
    assert.deepEqual(phone.failures, []);
  });
}
