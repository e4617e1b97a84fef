// @ts-nocheck
import { phone } from '/work/tools/phone.mjs';
import * as s from '/work/main/e2e/shopper.ts';
import { button, press, see } from '/work/main/e2e/screen.ts';
const { page, close } = await phone({ signedIn: true });
try {
  await s.openProduct(page, 'Long-Staple Crew T-Shirt'); console.log('open');
  await s.chooseColour(page, 'Olive');
  await button(page, 'S, Out of Stock').waitFor(); console.log('colour');
  await s.chooseSize(page, 'M'); console.log('size');
  await s.watchFilm(page); console.log('film');
  await s.zoomInto(page, 5); console.log('zoom');
  await s.addToBag(page);
  await press(page, 'View Cart');
  await see(page, 'Olive / M'); console.log('bag');
} catch (e) { console.log(String(e.stack).slice(0, 1800)); } finally { await page.screenshot({ path: '/tmp/parts/walk.png' }); await close(); }
process.exit(0);
