import { renderBlock } from '@plovista/app/testing/page';
import { fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { AlterationsRequest } from './AlterationsRequest';
import { ContactAddress } from './ContactAddress';
import { ContactDetails } from './ContactDetails';

const opened = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
beforeEach(() => opened.mockClear());

const buttons = () => screen.getAllByRole('button');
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
  expect(dispatched).toEqual([{ action: 'OPEN_INAPP_PAGE', pageId: 'OurStore' }]);
});

test('an address is written with marks, and its links lead on', () => {
  renderBlock(ContactAddress, {
    attributes: {
      address: 'Kala Ghoda<br>Mumbai',
      details: 'Ask <a href="mailto:anjali@x.example">Anjali</a>',
    },
  });
  expect(screen.getByText(/^Kala Ghoda\nMumbai$/, { normalizer: (text) => text })).toBeVisible();
  fireEvent.press(screen.getByText('Anjali'));
  expect(opened).toHaveBeenCalledWith('mailto:anjali@x.example');
});
