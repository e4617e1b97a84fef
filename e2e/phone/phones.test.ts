import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { startBackend } from '../../local-backend/http';
import { services } from '../../local-backend/services';
import { startPhone } from './phone';

const backend = await startBackend(services);
after(() => backend.close());

async function lastCode(): Promise<string> {
  const [sent] = (await (await fetch(`${backend.url}/otp/codes`)).json()) as { code: string }[];
  return sent?.code ?? '';
}

for (const platform of ['android', 'ios'] as const) {
  for (const hasFirebase of [true, false]) {
    const build = hasFirebase ? 'a build with Firebase' : 'a build without Firebase';

    test(`on ${platform}, ${build} takes a customer from the login to a shirt in the bag and the nearest store`, async () => {
      const phone = startPhone({ platform, hasFirebase, backendUrl: backend.url });
      try {
        await phone.tap('LOGIN');
        await phone.type('Phone number', '9000000001');
        await phone.tap('SEND OTP');
        await phone.see('Enter OTP');
        await phone.type('Enter OTP', await lastCode());
        await phone.see('Good to see you, Arjun.');
        await phone.tap('White Irish Linen Shirt');
        await phone.see('Product Details');
        // His measures are with the shop, and spare him the choice of a size.
        await phone.see('EDIT CUSTOM SIZE');
        await phone.tap('ADD TO BAG');
        await phone.see('Item successfully added to bag');
        await phone.tap('STORES');
        await phone.tap('Play');
        await phone.see('Pause');
        await phone.tap('Use my current location');
        await phone.see('Halvorn Koregaon Park');
        assert.deepEqual(phone.failures, []);
      } finally {
        phone.switchOff();
      }
    });
  }
}
