import { dispatched } from '@plovista/app/testing/actions';
import { registerViews, renderPage } from '@plovista/app/testing/page';
import type { UnknownRecord } from '@plovista/core/types';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { FloatingLabelInput } from './FloatingLabelInput';
import { FormHiddenBlock } from './FormHiddenBlock';
import { FormInputBlock } from './FormInputBlock';
import { PhoneInputBlock } from './PhoneInputBlock';
import { UiKitInput } from './UiKitInput';

registerViews({
  input: UiKitInput,
  underlined: FloatingLabelInput,
  outlined: FormInputBlock,
  hidden: FormHiddenBlock,
  phone: PhoneInputBlock,
});

const block = (name: string, attributes: UnknownRecord) => ({ name, attributes, clientId: name });
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

test('each field writes what is typed to its own place in the page’s state', () => {
  const { page } = renderPage([
    block('input', { name: 'username', label: 'User' }),
    block('underlined', { name: 'city', label: 'City' }),
    block('outlined', { name: 'first', label: 'First name', parentName: 'person' }),
    block('hidden', { name: 'id', value: { a: 1 } }),
  ]);
  type('User', ' ada ');
  type('City', ' Pune ');
  type('First name', ' Ada ');
  expect(page()).toMatchObject({
    username: 'ada',
    _formData: { city: ' Pune ', id: { a: 1 } },
    person: { first: 'Ada' },
  });
});

test('a name of two words can be typed, letter by letter', () => {
  renderPage([
    block('outlined', { name: 'first', label: 'First name' }),
    block('input', { name: 'last', label: 'Last name', value: '{{pageState.last}}' }),
  ]);
  for (const label of ['First name', 'Last name']) {
    type(label, 'Anna');
    type(label, 'Anna ');
    expect(screen.getByLabelText(label)).toHaveProp('value', 'Anna ');
  }
});

test('the return key leads to the next field, and nowhere from the last', () => {
  const { page } = renderPage([
    block('underlined', { name: 'a', label: 'A', nextFieldName: 'b' }),
    block('outlined', { name: 'b', label: 'B' }),
  ]);
  fireEvent(screen.getByLabelText('A'), 'submitEditing');
  expect(page().__currentFocus).toBe('b');
  fireEvent(screen.getByLabelText('B'), 'submitEditing');
  expect(page().__currentFocus).toBeUndefined();
});

test('a full field runs its action, and no field before that', () => {
  const autoAction = { plovistaAction: { action: 'VERIFY' } };
  const { page } = renderPage([
    block('outlined', { name: 'code', label: 'Code', maxLength: '4', autoAction }),
  ]);
  type('Code', '123');
  expect(dispatched).toEqual([]);
  type('Code', '1234');
  expect(dispatched).toMatchObject([{ action: 'VERIFY' }]);
  expect(page().loadingButton).toBe(true);
});

test.each(['underlined', 'outlined'])(
  '%s: a new default replaces what was typed, an old one does not',
  (name) => {
    const field = { name: 'city', label: 'City', defaultValue: '{{pageState.address.city}}' };
    const { page } = renderPage([block(name, field)], { pageState: { address: { city: 'Pune' } } });
    expect(screen.getByLabelText('City')).toHaveProp('value', 'Pune');
    type('City', 'Delhi');
    act(() => page().setPageStateVar('address', { city: 'Pune' }));
    expect(screen.getByLabelText('City')).toHaveProp('value', 'Delhi');
    act(() => page().setPageStateVar('address', { city: 'Goa' }));
    expect(screen.getByLabelText('City')).toHaveProp('value', 'Goa');
  },
);

test('what was typed is still there when a field comes back to the screen', () => {
  renderPage([block('underlined', { name: 'city', label: 'City' })], {
    pageState: { _formData: { city: 'Pune' } },
  });
  expect(screen.getByLabelText('City')).toHaveProp('value', 'Pune');
});

test.each([
  ['input', { editable: false }, false],
  ['input', {}, true],
  ['underlined', { disabled: 'true' }, false],
  ['outlined', { editable: true }, false],
  ['outlined', { editable: false }, true],
])('%s with %p can be typed into: %p', (name, attributes, editable) => {
  renderPage([block(name, { name: 'a', label: 'A', ...attributes })]);
  expect(screen.getByLabelText('A')).toHaveProp('editable', editable);
});

test('a phone number is kept with its country’s calling code, and gone once it is emptied', () => {
  const { page } = renderPage([block('phone', { name: 'phone' })]);
  const form = () => page()._formData;
  type('Phone number', '98200 12345');
  expect(form()).toEqual({ phone: { phone: '98200 12345', formated: '+919820012345' } });

  fireEvent.press(screen.getByLabelText('Country: India +91'));
  type('Search...', 'singap');
  fireEvent.press(screen.getByLabelText('Singapore +65'));
  expect(form()).toEqual({ phone: { phone: '98200 12345', formated: '+659820012345' } });

  type('Phone number', '09820012345');
  expect(form()).toMatchObject({ phone: { formated: '+659820012345' } });
  type('Phone number', '+44 20 7946 0000');
  expect(form()).toMatchObject({ phone: { formated: '+442079460000' } });
  type('Phone number', '');
  expect(form()).toEqual({ phone: { phone: '', formated: '' } });
});
