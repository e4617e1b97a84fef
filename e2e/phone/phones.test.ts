import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { startBackend } from '../../local-backend/http';
import { services } from '../../local-backend/services';
import { logIn } from './logIn';
import { startPhone } from './phone';

const backend = await startBackend(services);
after(() => backend.close());

test('Android’s back button ends the app, and links that start it anew open', async () => {
  const phone = startPhone({ platform: 'android', hasFirebase: true, backendUrl: backend.url });
  try {
    await logIn(phone, backend.url);
    phone.startAnew('/products/white-irish-linen-shirt');
    await phone.see('Product Details');
    phone.startAnew('/account');
    await phone.see('LOGOUT');
    assert.deepEqual(phone.failures, []);
  } finally {
    phone.switchOff();
  }
});

for (const platform of ['android', 'ios'] as const) {
  test(`on ${platform}, a finger opens a garment though a banner turns meanwhile, and none that it drags along`, async () => {
    const phone = startPhone({ platform, hasFirebase: false, backendUrl: backend.url });
    const garment = 'White Irish Linen Shirt';
    try {
      await logIn(phone, backend.url);
      await phone.press(garment);
      phone.drag(20);
      phone.lift();
      await phone.rest();
      assert.equal(phone.isShown('Product Details'), false);

      await phone.press(garment);
      phone.turnBanners();
      phone.lift();
      await phone.see('Product Details');
      assert.deepEqual(phone.failures, []);
    } finally {
      phone.switchOff();
    }
  });

  for (const hasFirebase of [true, false]) {
    const build = hasFirebase ? 'a build with Firebase' : 'a build without Firebase';

    test(`on ${platform}, ${build} takes a customer from the login to a shirt in the bag and the nearest store`, async () => {
      const phone = startPhone({ platform, hasFirebase, backendUrl: backend.url });
      try {
        await logIn(phone, backend.url);
        // Nobody answers whether he is sure. Cookies are forgotten all the same.
        await phone.tap('ACCOUNT');
        await phone.tap('LOGOUT');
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
