import { logEvent } from '@react-native-firebase/analytics';
import { nativeAnalytics } from './analytics';

test('the SDK gets a single record of items as a list', () => {
  nativeAnalytics.logEvent('select_promotion', { items: { promotion_id: 1 } });
  nativeAnalytics.logEvent('view_item_list', { items: [{ item_id: 1 }, { item_id: 2 }] });
  expect(jest.mocked(logEvent).mock.calls.map(([, , params]) => params)).toEqual([
    { items: [{ promotion_id: 1 }] },
    { items: [{ item_id: 1 }, { item_id: 2 }] },
  ]);
});
