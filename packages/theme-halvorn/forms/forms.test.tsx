/*
 * Draws the form blocks in a test page and checks what they write to the page state and which
 * actions they send. Controls are mostly found by role and accessible name, so the labels for
 * screen readers are tested along the way. The blocks run with the real state behind `page()`, so
 * a press can be followed from the dispatch to the next drawing.
 */
import { registerViews, renderBlock, renderPage } from '@plovista/app/testing/page';
import type { UnknownRecord } from '@plovista/core/types';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { AddressChooser } from './AddressChooser';
import { HvnPhoneInput } from './HvnPhoneInput';
import { HvnSelect } from './HvnSelect';
import { MarketingConsent } from './MarketingConsent';

const india = { label: 'India' };
const nepal = { label: 'Nepal' };

// Each row gives the end of the test's name, the attributes laid over the common ones, and the
// label expected in the form. The second row passes its list as an object with keys, which has to
// work like an array.
test.each<[string, UnknownRecord, unknown]>([
  ['the only item of a list', { selectList: [india], setValueIfOnlyOne: true, defaultValue: '' }, 'India'],
  ['the default of a longer list', { selectList: { a: india, b: nepal }, defaultValue: 'Nepal' }, 'Nepal'],
  [
    'what a function lists, not the list beside it',
    { selectListFn: () => [nepal], selectList: [india], setValueIfOnlyOne: true },
    'Nepal',
  ],
  ['nothing of one item that may not choose itself', { selectList: [india] }, undefined],
])('a list starts with %s', (_, attributes, chosen) => {
  const { page } = renderBlock(HvnSelect, {
    attributes: { name: 'country', label: 'Country', parentName: 'address', ...attributes },
  });
  // `toEqual` treats a property that is undefined like a missing one, so the last row passes with
  // or without `country`, but `address` itself must exist.
  expect(page().address).toEqual({ country: chosen });
  // The block names its own parent, so nothing may land in the default one.
  expect(page()._formData).toBeUndefined();
  // `getByRole` throws if there is no match, which makes this line a check without an `expect`.
  screen.getByRole('button', { name: chosen ? `Country: ${chosen}` : 'Select Country' });
});

test('all ways of hearing news are agreed to until one is not', () => {
  const { page } = renderBlock(MarketingConsent);
  const all = { market_email: true, market_phone: true, market_whatsapp: true };
  // Holds before any press, so the answers must come from the effect on mounting.
  expect(page()._formData).toEqual(all);
  fireEvent.press(screen.getByRole('checkbox', { name: 'Whatsapp' }));
  expect(page()._formData).toEqual({ ...all, market_whatsapp: false });
  expect(screen.getByRole('checkbox', { name: 'Whatsapp' })).not.toBeChecked();
});

test('a number that is typed takes the place of the one given, and none is left once it is emptied', () => {
  registerViews({ phone: HvnPhoneInput });
  // The page finds the view by the name under which it was registered above. The default is stored
  // as plain text, while typing stores a record with the number in two forms.
  const field = { name: 'phone', attributes: { name: 'phone', defaultValue: '98200' } };
  const { page } = renderPage([field]);
  expect(page()._formData).toEqual({ phone: '98200' });
  fireEvent.changeText(screen.getByLabelText('Phone number'), '9820012345');
  expect(page()._formData).toEqual({ phone: { phone: '9820012345', formated: '+919820012345' } });
  fireEvent.changeText(screen.getByLabelText('Phone number'), '');
  // Emptying the field leaves the record in place with both texts empty; the default does not come
  // back.
  expect(page()._formData).toEqual({ phone: { phone: '', formated: '' } });
});

describe('a saved address', () => {
  // The id differs from the default one, so the card starts out as not current and the tap has
  // something to change.
  const address = { id: 'b', defaultAddressId: 'a', firstName: 'Ada', address1: '31 Lavelle Road' };
  const actions = {
    plovistaAction: { action: 'DELIVER' },
    plovistaEditAction: { action: 'EDIT' },
    plovistaDeleteAction: { action: 'DELETE' },
  };
  // A query rather than a get, because the tests also need to see that the button is absent.
  const deliver = () => screen.queryByRole('button', { name: 'Deliver to this address' });

  it.each([
    ['1', true],
    [1, true],
    [0, false],
    [undefined, false],
  ])('can be delivered to once it is tapped, with the setting %p: %p', async (setting, isOffered) => {
    const attributes = { ...address, ...actions, hideDeliverToAddressButton: setting };
    const { page, dispatched } = renderBlock(AddressChooser, { attributes });
    // Even where the setting offers delivery, nothing shows until the address is current.
    expect(deliver()).toBeNull();
    fireEvent.press(screen.getByText('31 Lavelle Road'));
    expect(page().__currentAddress).toBe('b');
    expect(Boolean(deliver())).toBe(isOffered);
    const button = deliver();
    // The rows without an offer end here; the others go on to press the button.
    if (!button) return;
    fireEvent.press(button);
    await waitFor(() => expect(dispatched).toEqual([actions.plovistaAction]));
    // Lets the state updates that follow the finished run settle inside `act`, before the test
    // ends.
    await act(async () => {});
  });

  it('is changed and deleted by its own buttons, the latter after a question', () => {
    // The empty mock keeps a real dialog from opening and records the buttons it was given.
    const ask = jest.spyOn(Alert, 'alert').mockImplementation();
    const { page, dispatched } = renderBlock(AddressChooser, { attributes: { ...address, ...actions } });
    fireEvent.press(screen.getByRole('button', { name: 'Edit, 31 Lavelle Road' }));
    fireEvent.press(screen.getByRole('button', { name: 'Delete, 31 Lavelle Road' }));
    // Delete has been pressed too, yet only the edit was sent: the question holds the deletion
    // back.
    expect(dispatched).toEqual([actions.plovistaEditAction]);
    // The third argument of `Alert.alert` is its list of buttons; pressing the first one confirms.
    ask.mock.lastCall?.[2]?.[0]?.onPress?.();
    expect(dispatched).toEqual([actions.plovistaEditAction, actions.plovistaDeleteAction]);
    // Neither button may pick the address as a side effect.
    expect(page().__currentAddress).toBeUndefined();
  });
});
