import { dispatched } from '@plovista/app/testing/actions';
import { renderBlock } from '@plovista/app/testing/page';
import type { ActionHandler } from '@plovista/core/types';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ActionButton } from './ActionButton';

const attributes = { content: 'Save', plovistaAction: { action: 'SAVE', pageId: 'form', params: { id: 7 } } };

const press = async () => {
  fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  await act(async () => {});
};
const said = () =>
  dispatched.filter(({ action }) => action === 'SHOW_MESSAGE').map(({ params }) => params?.title);
const isBusy = () => screen.getByRole('button', { name: 'Save' }).props.accessibilityState.busy;

test('a second press while the first still runs does nothing', async () => {
  let finish = () => {};
  const SAVE = () =>
    new Promise<void>((resolve) => {
      finish = resolve;
    });
  renderBlock(ActionButton, { attributes, actions: { SAVE } });
  await press();
  await press();
  expect(dispatched).toMatchObject([{ action: 'SAVE', pageId: 'form', params: { id: 7 } }]);
  expect(isBusy()).toBe(true);

  await act(async () => finish());
  expect(isBusy()).toBe(false);
  await press();
  expect(dispatched).toHaveLength(2);
});

const fail = (error: unknown) => () => {
  throw error;
};

test.each<[string, ActionHandler, unknown[]]>([
  ['a completed action', () => ({ status: 'success', message: 'ok' }), ['Saved']],
  ['an action that answers nothing', () => undefined, ['Saved']],
  ['a refusal', () => ({ status: 'fail', message: 'No such town' }), ['No such town']],
  ['a refusal without words', () => ({ status: 'error' }), [undefined]],
  ['a failure', fail(new Error('Offline')), ['Offline']],
  ['a failed request', fail({ data: { message: 'Closed' } }), ['Closed']],
])('says how it went: %s', async (_, SAVE, messages) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  renderBlock(ActionButton, {
    attributes: { ...attributes, showMessage: true, successMessage: 'Saved' },
    actions: { SAVE },
  });
  await press();
  expect(said()).toEqual(messages);
  expect(isBusy()).toBe(false);
});

test('the page’s flag starts and stops the spinner, and doesn’t lock the button', async () => {
  const { page } = renderBlock(ActionButton, { attributes, actions: { SAVE: () => undefined } });
  const flag = (value: unknown) => act(() => page().setPageStateVar('loadingButton', value));
  flag('true');
  expect(isBusy()).toBe(false);
  flag(true);
  expect(isBusy()).toBe(true);
  await press();
  expect(dispatched).toHaveLength(1);
  flag(false);
  expect(isBusy()).toBe(false);
});
