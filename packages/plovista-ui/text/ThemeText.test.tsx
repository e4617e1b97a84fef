import { provideActionForAddress } from '@plovista/app/start/deepLinkRoutes';
import { dispatched } from '@plovista/app/testing/actions';
import { renderOnPage } from '@plovista/app/testing/onPage';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { ThemeText } from './ThemeText';

test('a link opens what the shop has at its address, else the address', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  provideActionForAddress(async (url) => {
    if (url.endsWith('/tie')) return { action: 'OPEN_PRODUCT' };
    throw new Error('offline');
  });
  const html =
    '<a href="https://halvorn.example/tie">Tie</a> <a href="https://halvorn.example/care">Care</a>';
  renderOnPage(<ThemeText html>{html}</ThemeText>);

  fireEvent.press(screen.getByText('Tie'));
  await waitFor(() => expect(dispatched).toEqual([{ action: 'OPEN_PRODUCT' }]));
  expect(open).not.toHaveBeenCalled();

  fireEvent.press(screen.getByText('Care'));
  await waitFor(() => expect(open).toHaveBeenCalledWith('https://halvorn.example/care'));
  expect(dispatched).toHaveLength(1);
});
