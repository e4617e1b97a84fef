import { analytics } from '@plovista/core/analytics/analytics';
import { applyFilters } from '@plovista/core/hooks/bus';
import { http } from '@plovista/platform/http';
import { interceptAnalytics } from './interceptAnalytics';

jest.mock('@plovista/platform/idle', () => ({ whenIdle: (work: () => void) => work() }));

const post = jest.spyOn(http, 'post').mockRejectedValue(new Error('nobody listens'));
const id = 'plovista-intercept-analytics';
const intercept_url = 'https://mirror.example';

test('events are forwarded, and calls of other services diverted, only where the shop wants it', () => {
  const sdkCall = jest.fn();
  const callSdk = (...params: unknown[]) =>
    (applyFilters('global-analytics-event-handler', sdkCall, 'facebook') as typeof sdkCall)(...params);

  interceptAnalytics.activate({ id, settings: { intercept_url } });
  analytics.track('a');
  callSdk('first');
  expect(sdkCall).toHaveBeenCalledWith('first');
  expect(post).not.toHaveBeenCalled();

  interceptAnalytics.activate({
    id,
    settings: { intercept_url, enable_events: true, enable_intercept_events: true },
  });
  analytics.track('cart/add?', { quantity: 1 }, { formData: { password: 'pw' } });
  analytics.page('../home', 'Home', {});
  callSdk(1999.5, 'INR', {});
  expect(sdkCall).toHaveBeenCalledTimes(1);
  expect(post.mock.calls).toEqual([
    [
      `${intercept_url}/track/cart%2Fadd%3F`,
      {
        event: 'cart/add?',
        params: { quantity: 1 },
        context: { eventParams: { quantity: 1 } },
        rest: [],
      },
    ],
    [`${intercept_url}/page/..%2Fhome`, { name: 'Home', context: {} }],
    [`${intercept_url}/track/facebook/1999.5`, { params: [1999.5, 'INR', {}] }],
  ]);
});
