/*
 * Checks that closing messages hides them, that the stored count ends the strip for good until the
 * messages get a new name, and that a button passes on its action. Each opening mounts the strip
 * anew, while the count in storage carries on within a test.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import type { UnknownRecord } from '@plovista/core/types';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { StickySlider } from './StickySlider';

const id = 'sticky-slider';
let leave = () => {};
/**
 * Gives the storage reads and the state changes that follow them time to finish inside act.
 */
const settled = () =>
  act(async () => {
    await new Promise((resolve) => setTimeout(resolve, 5));
  });
const action = { action: 'OPEN_PAGE' };
/**
 * Holds an empty place, a slide without any words and one without an id, so gaps in the
 * configuration are covered too.
 */
const sliderList = [
  { id: 'a', sliderTitle: 'New cloth', buttonText: 'SEE', plovistaAction: { plovistaAction: action } },
  null,
  {},
  { sliderTitle: 'Free alterations' },
];

async function open(settings: UnknownRecord) {
  // The page before is unmounted first, or its messages would be found as well.
  leave();
  appPluginStoreApi()
    .getState()
    .setPlugins({ [id]: { id, settings: { sliderList, ...settings } } });
  const page = renderBlock(StickySlider);
  leave = page.unmount;
  await settled();
  return page;
}

const messages = () =>
  ['New cloth', 'Enter your slider message here.', 'Free alterations'].filter((text) =>
    screen.queryByText(text),
  );

async function closeFirst() {
  const [button] = screen.getAllByRole('button', { name: 'Close' });
  if (button) fireEvent.press(button);
  await settled();
}

test('after so many closes no message shows any more, until there are new ones', async () => {
  const autumn = { contentKey: 'autumn', reloadCount: '3' };
  await open(autumn);
  await closeFirst();
  expect(messages()).toEqual(['Enter your slider message here.', 'Free alterations']);
  await open(autumn);
  // One close is below the limit of 3, and which message was closed is not stored, so all three
  // are back.
  expect(messages()).toHaveLength(3);
  await closeFirst();
  await closeFirst();
  expect(messages()).toEqual([]);
  await open(autumn);
  expect(messages()).toEqual([]);
  // Under another name the count starts again at zero.
  await open({ ...autumn, contentKey: 'winter' });
  expect(messages()).toHaveLength(3);
});

test('a message leads on, and stays where there is no cross', async () => {
  const { dispatched } = await open({ hideCloseIcon: true });
  fireEvent.press(screen.getByRole('button', { name: 'SEE' }));
  expect(dispatched).toEqual([action]);
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
});
