import { renderBlock } from '@plovista/app/testing/page';
import type { PlovistaVideoProps } from '@plovista/app/ui/PlovistaVideo';
import { fireEvent, screen } from '@testing-library/react-native';
import { Text as MockText } from 'react-native';
import { setSettings } from '../../settings';
import { PersonalisedServicePage } from './PersonalisedServicePage';

// Jest lifts this call above the imports and lets its factory use outer names only if they begin
// with "mock", hence MockText. Paused is asked first: a film at rest says so whether muted or not.
jest.mock('@plovista/app/ui/PlovistaVideo', () => ({
  PlovistaVideo: ({ source, paused, muted }: PlovistaVideoProps) => (
    <MockText>{`${source} ${paused ? 'rests' : muted ? 'plays' : 'is heard'}`}</MockText>
  ),
}));

const films = () => screen.getAllByText(/^(groom|guest) /).map(({ props }) => props.children);

/** What the list around a text tells when the shopper has moved it. */
const see = (text: string, index: number) =>
  fireEvent(screen.getByText(text, { exact: false }), 'viewableItemsChanged', { viewableItems: [{ index }] });

test('of the films that customers have sent, the first in view plays, while their section is before the shopper', () => {
  setSettings({ personalised_service_community_list: ['groom', 'guest'].map((url) => ({ video: { url } })) });
  renderBlock(PersonalisedServicePage);
  // The event climbs from the text to the nearest list that handles it, here the films. Their
  // section isn't current yet, so both still rest.
  see('groom ', 0);
  expect(films()).toEqual(['groom rests', 'guest rests']);
  // These words stand outside the list of films, so the same event reaches the page's list and
  // makes the section at 1 current.
  see('COUNTRIES', 1);
  expect(films()).toEqual(['groom plays', 'guest rests']);
  for (const button of screen.getAllByLabelText('Unmute').slice(0, 1)) fireEvent.press(button);
  expect(films()).toEqual(['groom is heard', 'guest rests']);
  see('groom ', 1);
  expect(films()).toEqual(['groom rests', 'guest plays']);
  see('COUNTRIES', 2);
  expect(films()).toEqual(['groom rests', 'guest rests']);
});
