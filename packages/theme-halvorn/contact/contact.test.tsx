/*
 * Renders contact blocks, presses what they show and checks where that leads: links are caught at
 * Linking.openURL, page changes in the actions that renderBlock records.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { setSettings } from '../settings';
import { GUARD_TIME } from '../ui/GuardedTouchable';
import { AlterationsRequest } from './AlterationsRequest';
import { ContactAddress } from './ContactAddress';
import { ContactDetails } from './ContactDetails';
import { NeedHelp } from './NeedHelp';

/**
 * Replaced for the whole file, so no link leaves the test. mockClear empties the calls between
 * tests but keeps the resolved answer.
 */
const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
beforeEach(() => opened.mockClear());

const buttons = () => screen.getAllByRole('button');
/**
 * Presses in the order drawn and flattens the arguments, so the expected lists also fix the order
 * of the buttons.
 */
const pressAll = () => {
  for (const button of buttons()) fireEvent.press(button);
  return opened.mock.calls.flat();
};

const chat = 'https://chat.example';

test('each way to the retailer that a page names has its button', () => {
  renderBlock(ContactDetails, { attributes: { phone_number: '+91 1', whatsapp_url: chat } });
  expect(pressAll()).toEqual(['tel:+91 1', chat]);
});

test('a garment is altered after a call, a chat, a letter or a visit', () => {
  const attributes = { phone_number: '+91 1', whatsapp_number: chat };
  const { dispatched } = renderBlock(AlterationsRequest, { attributes });
  expect(pressAll()).toEqual(['tel:+91 1', chat, 'mailto:']);
  // The visit opens a page in the app, so it shows up here and not among the opened links.
  expect(dispatched).toEqual([{ action: 'OPEN_INAPP_PAGE', pageId: 'OurStore' }]);
});

test('an address is written with marks, and its links lead on', () => {
  renderBlock(ContactAddress, {
    attributes: {
      address: 'Kala Ghoda<br>Mumbai',
      details: 'Ask <a href="mailto:anjali@x.example">Anjali</a>',
    },
  });
  // The default normalizer would turn the line break into a space, so the text is compared as it
  // is.
  expect(screen.getByText(/^Kala Ghoda\nMumbai$/, { normalizer: (text) => text })).toBeVisible();
  fireEvent.press(screen.getByText('Anjali'));
  expect(opened).toHaveBeenCalledWith('mailto:anjali@x.example');
});

test('a shopper who needs help reaches a person in each way that the shop has, and the sheet closes', () => {
  setSettings({ about_us_contact_number: '+91 1' });
  const { dispatched } = renderBlock(NeedHelp);
  const choose = (title: string) => {
    fireEvent.press(screen.getByText('CLICK HERE'));
    fireEvent.press(screen.getByText(title));
    expect(screen.queryByText(title)).toBeNull();
    // Lets the guard time run out, or the next press could be swallowed as a repeat.
    act(() => jest.advanceTimersByTime(GUARD_TIME));
  };
  jest.useFakeTimers();
  for (const title of ['Call Us +91 1', 'Visit Store', 'Book Home Visit']) choose(title);
  // No chat address is set, so the title is not found. This comes last because the throw leaves
  // the sheet open.
  expect(() => choose('Chat With Us')).toThrow();
  jest.useRealTimers();
  expect(opened.mock.calls).toEqual([['tel:+91 1']]);
  expect(dispatched.map(({ pageId }) => pageId)).toEqual(['OurStore', 'travelingStylistProductDetail']);
});
