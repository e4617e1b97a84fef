import assert from 'node:assert/strict';
import { after, test } from 'node:test';
import { startBackend } from '../../local-backend/http';
import { pages as demoPages } from '../../local-backend/plovista/pages';
import { services } from '../../local-backend/services';
import { logIn } from './logIn';
import { type PhoneOptions, startPhone } from './phone';

interface PageRegistry {
  pages: { getAllPages(): Record<string, unknown> };
}

/** They show what goes wrong, or belong to a plug-in that this shop has not. */
const faulty = ['states', 'blocks-remote', 'CartCouponList'];

/** Opens the app's own pages and those of the demo shop, each without anything that it may be about. */
export function visitPages(platform: PhoneOptions['platform']): void {
  test(`on ${platform}, every page can be drawn`, async () => {
    const backend = await startBackend(services);
    after(() => backend.close());
    const phone = startPhone({ platform, hasFirebase: true, backendUrl: backend.url });
    after(phone.switchOff);
    await logIn(phone, backend.url);

    const { pages } = phone.load('registerDefaultPages(table)') as PageRegistry;
    const faults: Record<string, string[]> = {};
    for (const pageId of Object.keys({ ...pages.getAllPages(), ...demoPages })) {
      if (faulty.includes(pageId)) continue;
      await phone.openPage(pageId);
      await phone.rest();
      await phone.goBack();
      const found = [...phone.failures.splice(0), ...phone.errors.splice(0)];
      if (found.length > 0) faults[pageId] = found.map((fault) => fault.slice(0, 500));
    }
    await phone.rest();
    assert.deepEqual(faults, {});
    assert.ok(phone.isShown('Good to see you, Arjun.'));
  });
}
