import { renderBlock } from '@plovista/app/testing/page';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, screen } from '@testing-library/react-native';
import { DateTimePicker } from './DateTimePicker';
import { FormCheckboxInputBlock } from './FormCheckboxInputBlock';
import { Select } from './Select';

const form = { wrapper: KitTheme, pageState: { _formData: { kept: 'Pune' } } };
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

test.each([
  ['the only option', { setValueIfOnlyOne: true, selectList: [{ label: 'Pune', value: 7 }] }, 'Pune'],
  ['what was chosen before, of several', { selectList: [{ label: 'Pune' }, { label: 'Delhi' }] }, 'Pune'],
  ['what the page gives', { selectListFn: () => [{ label: 'Delhi' }], defaultValue: 'Delhi' }, 'Delhi'],
])('a list to choose from shows %s', (_, attributes, chosen) => {
  const { page } = renderBlock(Select, {
    ...form,
    attributes: { name: 'kept', label: 'Town', ...attributes },
  });
  expect(page()._formData).toEqual({ kept: chosen });
  expect(screen.getByLabelText(`Town: ${chosen}`)).toBeOnTheScreen();
});

test('a date is kept once it is confirmed, and no other', () => {
  const { page } = renderBlock(DateTimePicker, { ...form, attributes: { name: 'born', label: 'Born on' } });
  press('Born on');
  press('Previous year');
  press('Cancel');
  expect(page()._formData).toEqual({ kept: 'Pune' });

  press('Born on');
  for (let year = new Date().getFullYear(); year > 1990; year -= 1) press('Previous year');
  for (let month = new Date().getMonth(); month > 0; month -= 1) press('Previous month');
  press('5 January 1990');
  press('Confirm');
  expect(page()._formData).toEqual({ kept: 'Pune', born: new Date(1990, 0, 5, 12) });
  expect(screen.getByText('Fri Jan 05 1990')).toBeOnTheScreen();
});

test('a box is ticked into the form', () => {
  const { page } = renderBlock(FormCheckboxInputBlock, {
    ...form,
    attributes: { name: 'kept', label: 'Yes' },
  });
  fireEvent.press(screen.getByRole('checkbox', { name: 'Yes', checked: true }));
  expect(page()._formData).toEqual({ kept: false });
});
