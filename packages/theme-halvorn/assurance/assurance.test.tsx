import { renderBlock } from '@plovista/app/testing/page';
import { isFromOutside } from '@plovista/core/template/outside';
import { fireEvent, screen } from '@testing-library/react-native';
import { setSettings } from '../settings';
import { AlterationsPageDescription } from './AlterationsPageDescription';
import { AppOffers } from './AppOffers';
import { FitGuarantee } from './FitGuarantee';
import { ShopWithConfidenceBanner } from './ShopWithConfidenceBanner';

const site = 'https://halvorn.example';
const stores = { action: 'OPEN_INAPP_PAGE', pageId: 'OurStore' };

test.each([
  ['the stores', `${site}/pages/stores?from=policy`, stores, false],
  [
    'a letter',
    'mailto:care@x.example',
    { action: 'OPEN_URL', params: { url: 'mailto:care@x.example' } },
    false,
  ],
  ['a page of the shop', '/pages/terms', { action: 'OPEN_WEBVIEW', url: `${site}/pages/terms` }, false],
  ['another site', 'https://x.example/', { action: 'OPEN_WEBVIEW', url: 'https://x.example/' }, true],
])('a link of the policy leads to %s', (_, link, action, isForeign) => {
  const { dispatched } = renderBlock(AlterationsPageDescription, {
    attributes: { description: `<p>Read <a href="${link}">this</a></p>` },
  });
  fireEvent.press(screen.getByText('this'));
  expect(dispatched).toMatchObject([action]);
  expect(isFromOutside(dispatched[0])).toBe(isForeign);
});

test('each guarantee has more to read', () => {
  const { dispatched } = renderBlock(FitGuarantee);
  for (const button of screen.getAllByRole('button')) fireEvent.press(button);
  const policy = {
    action: 'OPEN_WEBVIEW',
    url: `${site}/pages/alterations-exchanges-refunds?webview=staticPage`,
  };
  expect(dispatched).toEqual([policy, stores, policy]);
});

test('the bag names what is offered, if anything is', () => {
  setSettings({ offers: [{ offerLabel: '5 Plus 1', offerDescription: 'One is free' }] });
  renderBlock(AppOffers);
  expect(screen.getByText('One is free')).toBeVisible();
  setSettings({});
  renderBlock(AppOffers);
  expect(screen.queryByText('Offers')).toBeNull();
});

test.each([
  ['a shirt', 'Shirts', true, true],
  ['a gift card', 'Gift Card', true, false],
  ['a shirt, while it is switched off', 'Shirts', false, false],
])('the banner of confidence with %s', (_, productType, isOn, isShown) => {
  setSettings(isOn ? { shop_with_confidence_image: { url: `${site}/a.jpg` } } : {});
  renderBlock(ShopWithConfidenceBanner, { blockData: { node: { id: 'a', productType } } });
  expect(screen.queryByText('Confidence') !== null).toBe(isShown);
});
