import { shop } from '@plovista/platform/shop';
import { Platform } from 'react-native';
import { isStaging, type RetailerBackendEnvironment } from './environment';

type Headers = Record<string, string>;

/** A browser sends its own of these and refuses the app's. */
const browserHeader = /^(sec-.*|authority|origin|referer|user-agent|cookie|accept-.*|cache-control|pragma)$/i;

/** The backend sits behind a gateway that knows its callers by the headers of a web page. */
const asSent = (headers: Headers): Headers =>
  Platform.OS === 'web'
    ? Object.fromEntries(Object.entries(headers).filter(([name]) => !browserHeader.test(name)))
    : headers;

const anyJson = 'application/json, text/javascript, */*; q=0.01';
const desktop = (version: number) =>
  `Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/${version}.0.0.0 Safari/537.36`;
const brands = (...entries: [name: string, version: number][]) =>
  entries.map(([name, version]) => `"${name}";v="${version}"`).join(', ');
const onWindows = { 'sec-ch-ua-mobile': '?0', 'sec-ch-ua-platform': '"Windows"' };
const uncached = { 'cache-control': 'no-cache', pragma: 'no-cache' };

/** One visitor stands for all of the app's calls. */
function visitorCookie(): string {
  const { visitorId } = shop.staging.retailer;
  const consent =
    '%7B%22v%22%3A%222.0%22%2C%22con%22%3A%7B%22GDPR%22%3A%22%22%7D%2C%22reg%22%3A%22%22%2C%22lim%22%3A%5B%22GDPR%22%5D%7D';
  return [
    `_tracking_consent=${consent}`,
    `_y=${visitorId}`,
    `_shopify_y=${visitorId}`,
    '_shopify_m=persistent',
  ].join('; ');
}

/** For what any shopper may ask. */
export function shopperHeaders(environment: RetailerBackendEnvironment): Headers {
  const { host, webOrigin, requestToken } = environment;
  const common = {
    authority: host,
    accept: anyJson,
    'content-type': 'application/json',
    origin: webOrigin,
    referer: `${webOrigin}/`,
    requesttoken: requestToken,
    'sec-fetch-dest': 'empty',
    'sec-fetch-mode': 'cors',
  };
  if (!isStaging()) {
    return asSent({
      ...common,
      'accept-language': 'en-GB,en-US;q=0.9,en;q=0.8,ml;q=0.7',
      'sec-fetch-site': 'same-site',
      'user-agent':
        'Mozilla/5.0 (iPhone; CPU iPhone OS 13_2_3 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Version/13.0.3 Mobile/15E148 Safari/604.1',
    });
  }
  return asSent({
    ...common,
    ...uncached,
    ...onWindows,
    'accept-language': 'en-US,en;q=0.9',
    'sec-ch-ua': brands(['Chromium', 106], ['Google Chrome', 106], ['Not;A=Brand', 99]),
    'sec-fetch-site': 'cross-site',
    'user-agent': desktop(106),
    Cookie: visitorCookie(),
  });
}

/** For the sizing service; `metadata` is the customer's key there. */
export const sizingHeaders = (environment: RetailerBackendEnvironment, metadata: string): Headers => ({
  metadata,
  ...shopperHeaders(environment),
});

/** For a member's coupons. */
export function couponHeaders(environment: RetailerBackendEnvironment): Headers {
  const { host, webOrigin, requestToken, session } = environment;
  return asSent({
    ...uncached,
    ...onWindows,
    authority: host,
    accept: 'application/json, text/javascript',
    'accept-language': 'en-US,en;q=0.9',
    'content-type': 'application/json',
    origin: webOrigin,
    referer: `${webOrigin}/`,
    requesttoken: requestToken,
    'sec-ch-ua': brands(['Google Chrome', 107], ['Chromium', 107], ['Not=A?Brand', 24]),
    'sec-fetch-dest': 'empty',
    'sec-fetch-mode': 'cors',
    'sec-fetch-site': isStaging() ? 'cross-site' : 'same-site',
    'user-agent': desktop(107),
    Cookie: `JSESSIONID=${session}`,
  });
}

/** For what the backend knows of weaves. */
export function weaveHeaders(environment: RetailerBackendEnvironment): Headers {
  const { host, webOrigin, requestToken } = environment;
  return asSent({
    ...uncached,
    ...onWindows,
    authority: host,
    accept: anyJson,
    'accept-language': 'en-US,en;q=0.9',
    'content-type': 'application/json',
    origin: webOrigin,
    referer: `${webOrigin}/`,
    requesttoken: requestToken,
    'sec-ch-ua': brands(['Chromium', 104], [' Not A;Brand', 99], ['Google Chrome', 104]),
    'sec-fetch-dest': 'empty',
    'sec-fetch-mode': 'cors',
    'sec-fetch-site': 'same-site',
    'user-agent': desktop(104),
    Cookie: visitorCookie(),
  });
}

/** For the state of an order's garments. The settings that name the order module's address also hold its token. */
export function orderStatusHeaders(environment: RetailerBackendEnvironment, requestToken: string): Headers {
  const { host, webOrigin } = environment;
  return asSent({
    ...onWindows,
    authority: host,
    accept: anyJson,
    'accept-language': 'en-US,en;q=0.9',
    origin: webOrigin,
    referer: webOrigin,
    requesttoken: requestToken,
    'sec-ch-ua': brands(['.Not/A)Brand', 99], ['Google Chrome', 103], ['Chromium', 103]),
    'sec-fetch-dest': 'empty',
    'sec-fetch-mode': 'cors',
    'sec-fetch-site': 'cross-site',
    'user-agent': desktop(103),
    Cookie: `JSESSIONID=${shop.retailer.orderSession}`,
  });
}

/** For the fit of garments on trial. Whatever the project, the gateway takes this call as one of the staging store's. */
export function trialHeaders(requestToken: string): Headers {
  const { url, webOrigin } = shop.staging.retailer;
  return asSent({
    ...onWindows,
    authority: new URL(url).host,
    accept: anyJson,
    'accept-language': 'en-US,en;q=0.9',
    origin: webOrigin,
    referer: `${webOrigin}/`,
    requesttoken: requestToken,
    'sec-ch-ua': brands(['Chromium', 104], [' Not A;Brand', 99], ['Google Chrome', 104]),
    'sec-fetch-dest': 'empty',
    'sec-fetch-mode': 'cors',
    'sec-fetch-site': 'cross-site',
    'user-agent': desktop(104),
    Cookie: `JSESSIONID=${shop.retailer.trialSession}`,
  });
}
