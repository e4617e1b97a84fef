/*
 * Checks that a slot draws its components in the order they were inserted, hands them the
 * properties other than `slotId`, and draws nothing for a name without components.
 */
import { insertToSlot } from '@plovista/core/registries/slots';
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { SlotBlock } from './SlotBlock';

it('draws what was put into its slot, in order, with its own properties', () => {
  // Printing the properties as JSON makes the comparison exact: a `slotId` that was passed on
  // would show up in the text.
  const below = (label: string) => (props: object) => <Text>{`${label} ${JSON.stringify(props)}`}</Text>;
  insertToSlot('price', below('rating'));
  insertToSlot('price', below('badge'));
  insertToSlot('elsewhere', below('offer'));
  const { rerender } = render(<SlotBlock slotId="price" product="1" />);
  const texts = screen.getAllByText(/./).map(({ props }) => props.children);
  expect(texts).toEqual(['rating {"product":"1"}', 'badge {"product":"1"}']);
  rerender(<SlotBlock slotId="nobody" />);
  expect(screen.toJSON()).toBeNull();
});
