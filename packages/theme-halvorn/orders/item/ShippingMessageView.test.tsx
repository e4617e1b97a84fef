import { renderOnPage } from '@plovista/app/testing/onPage';
import { isFromOutside } from '@plovista/core/template/outside';
import type { ActionRecord } from '@plovista/core/types';
import { fireEvent, screen } from '@testing-library/react-native';
import { ShippingMessageView } from './ShippingMessageView';

const policy = 'https://halvorn.example/pages/terms-conditions';
const message = `<span>Sent, AWB no.</span> <div class="awb-wrapp"><a href="/track">12345</a></div> <a href="${policy}">Does it fit?</a>`;

test('a shipped garment can be followed, its number copied and the policy read', () => {
  const asked: ActionRecord[] = [];
  const onAction = async (action: ActionRecord) => void asked.push(action);
  const url = 'https://parcels.example/12345';
  const view = renderOnPage(
    <ShippingMessageView htmlContent={message} trackingUrl={url} onAction={onAction} />,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Copy 12345' }));
  fireEvent.press(screen.getByText('12345'));
  fireEvent.press(screen.getByText('Does it fit?'));
  expect(asked).toMatchObject([
    { action: 'COPY_TO_CLIPBOARD', text: '12345' },
    { action: 'OPEN_WEBVIEW', title: 'AWB no. 12345', url },
    {
      action: 'OPEN_WEBVIEW',
      url: 'https://halvorn.example/pages/alterations-exchanges-refunds?webview=staticPage',
    },
  ]);
  // The parcel service's page may run no actions of the app.
  expect(asked.map(isFromOutside)).toEqual([false, true, false]);

  asked.length = 0;
  view.rerender(
    <ShippingMessageView htmlContent={'<a href="/x">On its way</a>'} trackingUrl="" onAction={onAction} />,
  );
  fireEvent.press(screen.getByText('On its way'));
  expect(asked).toEqual([]);
  expect(screen.queryByRole('button', { name: /Copy/ })).toBeNull();
});
