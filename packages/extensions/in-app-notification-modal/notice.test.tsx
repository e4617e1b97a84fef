import { renderBlock } from '@plovista/app/testing/page';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import type { UnknownRecord } from '@plovista/core/types';
import { storage } from '@plovista/platform/storage';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { NoticeModal } from './NoticeModal';

const id = 'in-app-notification-modal';
const image = { url: 'https://halvorn.example/suit.webp' };
let leave = () => {};
const settled = () =>
  act(async () => {
    await new Promise((resolve) => setTimeout(resolve, 5));
  });

/** Opens the page anew, and tells whether the notice shows. */
async function open(settings: UnknownRecord) {
  leave();
  appPluginStoreApi()
    .getState()
    .setPlugins({ [id]: { id, settings: { image, ...settings } } });
  const page = renderBlock(NoticeModal);
  leave = page.unmount;
  await settled();
  return { ...page, shows: Boolean(screen.queryByText('Remind Me Later')) };
}

async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await settled();
  expect(screen.queryByText('Remind Me Later')).toBeNull();
}

test('put off, the notice comes back after so many openings; closed, only under another name', async () => {
  const autumn = { contentKey: 'autumn', remindCount: '2' };
  const openings = async () => {
    const shown: boolean[] = [];
    while (shown.length < 3) shown.push((await open(autumn)).shows);
    return shown;
  };
  expect(await openings()).toEqual([true, true, true]);
  await press('Remind Me Later');
  expect(await openings()).toEqual([false, false, true]);
  await press('Close');
  expect(await openings()).toEqual([false, false, false]);
  expect((await open({ contentKey: 'winter' })).shows).toBe(true);
  await press('Remind Me Later');
  expect((await open({ contentKey: 'winter' })).shows).toBe(true);
});

test('the first button leads on, and the notice comes again', async () => {
  const action = { action: 'OPEN_COLLECTION', collectionId: 'suits' };
  const { dispatched } = await open({ plovistaAction: { plovistaAction: action } });
  await press('Buy Now');
  expect(dispatched).toEqual([action]);
  expect((await open({})).shows).toBe(true);
  await press('Close');
  expect(await storage.get('modalClosedtheKey')).toBe('true');
});

test.each([
  ['a notice without a picture', { contentKey: 'spring', image: undefined }, true],
  ['one that is switched off', { contentKey: 'spring', deActivateModal: true }, false],
  ['what nobody has written yet', { image: undefined }, false],
])('whether %s shows', async (_, settings, shows) => {
  await storage.remove('modalClosedtheKey');
  expect((await open(settings)).shows).toBe(shows);
});
