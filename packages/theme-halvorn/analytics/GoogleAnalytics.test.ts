import { analytics } from '@plovista/core/analytics/analytics';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { installation } from '@plovista/platform/installation';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { GoogleAnalytics } from './GoogleAnalytics';

const track = jest.spyOn(analytics, 'track').mockImplementation();
jest.spyOn(installation, 'getAppInstanceId').mockResolvedValue('phone-1');
beforeAll(() => appStorageRestored);

test('a report says who the customer is and where, unless the caller knows better; guests are not reported', async () => {
  await GoogleAnalytics('tap');
  expect(track).not.toHaveBeenCalled();

  appStorageApi().setState({ user: { id: 'gid://shopify/Customer/7' } });
  await GoogleAnalytics('tap');
  await simpleLocalStore.save('storePincode', '560001');
  await GoogleAnalytics('tap', { user_type_event: 'stylist' });
  await GoogleAnalytics('search', { pincodeNumber: '' });
  const common = { Client_ID_event: 'phone-1', user_type_event: 'logged in', User_ID_event: '7' };
  expect(track.mock.calls.map(([, params]) => params)).toEqual([
    { ...common, Pincode: 'NA' },
    { ...common, Pincode: '560001', user_type_event: 'stylist' },
    { ...common, Pincode: '', pincodeNumber: '' },
  ]);
});
