import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import ChooseAddress, { AddressCard } from './ChooseAddress';
import { EditAddress } from './EditAddress';

it('says where the order goes, and opens and closes the choice', () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  const setModalVisible = jest.fn();
  const bar = (isModalVisible: boolean, currentAddress?: string) => (
    <ChooseAddress {...{ isModalVisible, currentAddress, setModalVisible }} title="Choose an address">
      <Text>The saved ones</Text>
    </ChooseAddress>
  );
  render(bar(false));
  expect(screen.getByText('Address')).toBeOnTheScreen();
  expect(screen.queryByText('The saved ones')).toBeNull();
  fireEvent.press(screen.getByText('CHOOSE ADDRESS'));

  screen.rerender(bar(true, '12 Weaver Street'));
  expect(screen.getByText(/^Deliver to 12 Weaver Street/)).toBeOnTheScreen();
  expect(screen.getByText('The saved ones')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('CHANGE'));
  const pressBeside = () =>
    fireEvent.press(screen.getByTestId('modal-backdrop', { includeHiddenElements: true }));
  // The second of two quick taps on the button.
  pressBeside();
  expect(setModalVisible).toHaveBeenCalledTimes(2);
  now.mockReturnValue(1000);
  pressBeside();
  now.mockRestore();
  expect(setModalVisible.mock.calls).toEqual([[true], [false], [false]]);
});

it('hands back the address of a card, also while it is being chosen', () => {
  const [onPress, onEdit] = [jest.fn(), jest.fn()];
  const card = { id: 'home', name: 'Ada Rao', formattedAddress: ['Singapore', 'Singapore'], onPress, onEdit };
  render(<AddressCard {...card} />);
  expect(screen.getAllByText('Singapore')).toHaveLength(2);
  fireEvent.press(screen.getByText('DELIVER HERE'));
  fireEvent.press(screen.getByText('EDIT'));
  screen.rerender(<AddressCard {...card} addressSelectLoading />);
  expect(screen.queryByText('DELIVER HERE')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'DELIVER HERE, Ada Rao', busy: true }));
  expect(onPress.mock.calls).toEqual([[{ id: 'home' }], [{ id: 'home' }]]);
  expect(onEdit).toHaveBeenCalledTimes(1);
});

it('keeps what is typed into each field of the fixed form', () => {
  const onSubmit = jest.fn();
  render(<EditAddress onSubmit={onSubmit} />);
  fireEvent.changeText(screen.getByLabelText('City'), 'Pune');
  expect(screen.getByLabelText('City')).toHaveDisplayValue('Pune');
  expect(screen.getByLabelText('Pin Code')).toHaveDisplayValue('');
  fireEvent.press(screen.getByText('Deliver Here'));
  expect(onSubmit).toHaveBeenCalledTimes(1);
});
