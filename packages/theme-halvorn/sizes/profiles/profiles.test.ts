/*
 * Drives the profile functions and the `SizoraApi` hook against a test shop whose backend logs
 * requests and can be told to fail or to answer late. The tests check what is sent, what stays in
 * the cache and what the page is told. They read the log through `asked` and the cache through
 * `known`. Many wait until a request is in the log before the next step, because the order of
 * requests and logouts is what they test.
 */
import { appStorageApi } from '@plovista/core/state/appStorage';
import { renewCustomerAccessToken } from '@plovista/shopify/actions/session/renewal';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { getSizoraResponse, setSizoraResponse } from '../../cache';
import { activateSizes } from '../activateSizes';
import { SizoraApi } from '../SizoraApi';
import { createMeasurement, describeMeasurement } from './createMeasurement';
import { fetchSizora } from './fetchSizora';
import { readProfiles } from './fitProfile';
import { fetchSizoraRecommendedSize, isNewSizoraSaved, isSizoraSaved } from './isSizoraSaved';

const shop = openShop();
activateSizes();
// The cache outlives a test, so profiles of one would otherwise be known in the next. The request
// counters in `keepProfiles` run on, which does no harm: a newer request has the higher number.
beforeEach(() => setSizoraResponse(null));

const profilesPath = '/sizing/v4/customerFitProfileShopify';
const measurementPath = '/sizing/v4/createMeasurmentShopify';
/**
 * Counts repeated attempts too, in the order in which they were sent.
 */
const asked = (path: string) => shop.backend.requests.filter(({ url }) => url.endsWith(path));
const known = () => readProfiles(getSizoraResponse()).map(({ categoryName }) => categoryName);

const logout = () => appStorageApi().setState({ user: {} });

/** A page that profiles are noted on. */
function page() {
  // This plain object takes the place of the page's draft, so whatever `decide` writes can be read
  // from it afterwards.
  const noted: Record<string, unknown> = {};
  return { noted, set: (recipe: (draft: never) => void) => recipe(noted as never) };
}

describe('fit profiles', () => {
  it('of the customer are asked for in the service’s terms, and remembered', async () => {
    await shop.login();
    await fetchSizora();
    const [request] = asked(profilesPath);
    // One pattern serves two fields, as the identifier is sent both as `customerIdentifier` and as
    // `shopifyId`.
    const customer = expect.stringMatching(/^IN-\d+$/);
    expect(JSON.parse(request?.body ?? '')).toEqual({
      customerIdentifier: customer,
      email: 'arjun@halvorn.example',
      shopifyId: customer,
    });
    expect(request?.headers).toMatchObject({
      metadata: 'demo-customer-key-1',
      requesttoken: '00112233445566778899aabbccddeeff',
    });
    expect(known()).toEqual(['shirt', 'dress pants']);
  });

  it('are asked for by the next page at once when a request has failed', async () => {
    shop.backend.faults.push({ match: profilesPath, status: 500, times: 1 });
    await shop.login();
    const first = renderHook(SizoraApi);
    // The failure must have happened before the first page goes, and the pause below lets its
    // aftermath settle. The fault is used up by then, so the second page's request gets a real
    // answer.
    await waitFor(() => expect(asked(profilesPath)[0]?.status).toBe(500));
    first.unmount();
    await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
    renderHook(SizoraApi);
    await waitFor(() => expect(known()).toContain('shirt'));
  });

  it('are asked for once by all blocks of a page, and again after the next login', async () => {
    const accessToken = await shop.login();
    renderHook(SizoraApi);
    // As at the start of a session.
    await act(() => renewCustomerAccessToken(accessToken));
    renderHook(SizoraApi);
    await waitFor(() => expect(known()).toContain('shirt'));
    // Two mounted hooks and a renewed token still make one request.
    expect(asked(profilesPath)).toHaveLength(1);

    act(logout);
    expect(known()).toEqual([]);
    // Both hooks are still mounted, so the login alone has to set off the second request.
    await act(() => shop.login());
    await waitFor(() => expect(known()).toContain('shirt'));
    expect(asked(profilesPath)).toHaveLength(2);
  });

  it('are not asked for a guest', async () => {
    await fetchSizora();
    // Without an answer `isSizoraSaved` gives a plain no; `undefined` is kept for an answer that
    // holds nothing.
    expect(await isSizoraSaved({ productType: 'Shirt' }, page().set)).toEqual({
      displayButton: false,
      fitSaved: false,
    });
    expect(asked(profilesPath)).toEqual([]);
  });

  it.each(['403', 403])(
    'are asked for once more, with a new key, after the error code %p',
    async (errorCode) => {
      await shop.login();
      const customer = {
        id: 'gid://shopify/Customer/1',
        metafields: [{ key: 'enigma_customer_key', value: 'old' }],
      };
      // The first fault hands out the key 'old' once, and the second refuses one profile request
      // with an error inside a 200 reply. The repeat must therefore carry a freshly fetched key.
      shop.backend.faults.push(
        {
          match: 'graphql',
          sent: 'enigma_customer_key',
          status: 200,
          body: { data: { customer } },
          times: 1,
        },
        { match: profilesPath, status: 200, body: { error: { errorCode } }, times: 1 },
      );
      await fetchSizora();
      expect(asked(profilesPath).map(({ headers }) => headers.metadata)).toEqual([
        'old',
        'demo-customer-key-1',
      ]);
      expect(known()).toContain('shirt');
    },
  );

  // Each row gives the reply, how many requests one load then makes, and what `isSizoraSaved`
  // tells. A refusal with code 403 in a 200 reply is tried twice; an error status is not.
  it.each([
    ['an error status', { status: 403, body: { error: { errorCode: 403 } } }, 1, { fitSaved: false }],
    ['a refusal that lasts', { status: 200, body: { error: { errorCode: 403 } } }, 2, undefined],
    ['another error', { status: 200, body: { error: { errorCode: 500 } } }, 1, undefined],
  ])('stay as they were after %s', async (_, reply, requests, decision) => {
    await shop.login();
    await fetchSizora();
    // Clears the log of the first, successful load, so that the count covers the failing one
    // alone.
    shop.backend.requests.length = 0;
    // No `times` is given, as the fault must also meet the request that `isSizoraSaved` makes
    // below.
    shop.backend.faults.push({ match: profilesPath, ...reply });
    await fetchSizora();
    expect(asked(profilesPath)).toHaveLength(requests);
    expect(known()).toContain('shirt');
    const told = await isSizoraSaved({ productType: 'Shirt' }, page().set);
    if (decision) expect(told).toMatchObject(decision);
    else expect(told).toBeUndefined();
  });

  it('of a customer who has left are forgotten, also when they arrive later', async () => {
    await shop.login();
    await fetchSizora();
    logout();
    expect(getSizoraResponse()).toBeNull();

    await shop.login();
    shop.backend.faults.push({ match: profilesPath, delay: 50 });
    const late = fetchSizora();
    // The request has to be on its way before the logout; the first of the two belongs to the load
    // above. When the delayed answer comes, `expectProfiles` finds the customer gone and drops it.
    await waitFor(() => expect(asked(profilesPath)).toHaveLength(2));
    logout();
    await late;
    expect(getSizoraResponse()).toBeNull();
  });

  it('are those of the newest request, whichever answer comes last', async () => {
    await shop.login();
    shop.backend.faults.push({
      match: profilesPath,
      delay: 80,
      status: 200,
      body: { success: { fitProfiles: [] } },
      times: 1,
    });
    const late = fetchSizora();
    // Makes sure that the slow, empty reply goes to the first request. If the requests were
    // numbered 7 and 8, the second would set `kept` to 8, and the late answer would be dropped
    // because 7 is less than 8. Otherwise its empty list would replace the profiles.
    await waitFor(() => expect(asked(profilesPath)).toHaveLength(1));
    await fetchSizora();
    await late;
    expect(known()).toContain('shirt');
  });
});

describe('a saved size', () => {
  it('is noted on the page', async () => {
    await shop.login();
    const { noted, set } = page();
    // No `size` is told, since `isSizoraSaved` passes on the profile alone.
    expect(await isSizoraSaved({ productType: 'Shirt' }, set)).toEqual({
      displayButton: true,
      fitSaved: true,
    });
    expect(noted).toEqual({
      sizeUpdatedOn: expect.any(Number),
      sizeUpdatedBy: 'Mr Varga',
      isSizeSaved: true,
    });
  });

  it('is found among the profiles that are loaded already', async () => {
    const dressPants = { productType: 'Dress Pants' };
    // Nothing is loaded yet, which gives null and not a decision with `fitSaved: false`.
    expect(isNewSizoraSaved(dressPants, page().set)).toBeNull();
    expect(fetchSizoraRecommendedSize('Dress Pants', 'CUSTOM_DESIGN')).toBeNull();
    await shop.login();
    await fetchSizora();
    expect(isNewSizoraSaved(dressPants, page().set)).toMatchObject({ fitSaved: true, size: '34' });
    expect(fetchSizoraRecommendedSize('Dress Pants', 'CUSTOM_DESIGN')).toMatchObject({
      fitSaved: true,
      size: '34',
      fitProfiles: { type: 'CUSTOM' },
    });
  });
});

describe('a picked size', () => {
  it('is found again by the product’s type and make', async () => {
    await shop.login('kabir@halvorn.example', 'first-fitting');
    await createMeasurement({ category: 'CASUAL_CHINOS', designType: 'CUSTOM_DESIGN', stdSize: '32' });
    // The size is known at once, because `createMeasurement` keeps the service's answer before it
    // returns. It is found under 'HEMMING' although 'CUSTOM_DESIGN' was given: the garment's own
    // design type goes first.
    expect(fetchSizoraRecommendedSize('Casual Chinos', 'HEMMING')).toMatchObject({ size: '32' });
    await createMeasurement({
      category: 'TShirts',
      designType: 'CUSTOM_DESIGN',
      stdSize: 'm',
      type: 'CUSTOM',
    });
    expect(fetchSizoraRecommendedSize('T-Shirts', 'READY_TO_WEAR')).toMatchObject({ size: 'M' });
    // Each pick also starts a load that `createMeasurement` does not wait for, hence the wait
    // here.
    await waitFor(() => expect(asked(profilesPath)).toHaveLength(2));
  });

  it('may be used by a guest, and when the service is down', async () => {
    const measurement = { category: 'Shirts', stdSize: 'm' };
    // With no answer it returns early and does not throw, for a guest as for the 502 below.
    await expect(createMeasurement(measurement)).resolves.toBeUndefined();
    await shop.login();
    shop.backend.faults.push({ match: measurementPath, status: 502 });
    await expect(createMeasurement(measurement)).resolves.toBeUndefined();
  });

  it.each([
    [{ category: 'Shirt' }, { category: 'Shirts', designType: 'GIVEN', type: 'STANDARD' }],
    [{ category: 'BUNDI' }, { designType: 'SEMI_STITCHED' }],
    [{ category: 'PLEATED_CHINOS' }, { designType: 'HEMMING' }],
    [{ category: 'STRETCH_DENIM' }, { designType: 'HEMMING' }],
    [{ category: 'FATIGUE_PANTS' }, { designType: 'HEMMING' }],
    [
      { category: 'T-Shirts', type: 'x' },
      { designType: undefined, type: 'CUSTOM' },
    ],
    [
      { category: 'NEAPOLITAN_DRESS_PANTS', type: '' },
      { designType: undefined, type: 'STANDARD' },
    ],
  ])('of %p is told as %p', (given, told) => {
    // `given` comes last in the spread and so overrides the defaults. `designType` is taken out
    // and put back because `toMatchObject` wants the key to exist even where `undefined` is
    // expected, and garments in `alwaysSewn` are sent without it.
    const { designType, ...rest } = describeMeasurement({ designType: 'GIVEN', stdSize: '40', ...given });
    expect({ designType, ...rest }).toMatchObject(told);
    expect(rest).toMatchObject({ gender: 'Male', brand: 'HLV', fit: 'NA', sizora: { stdSize: '40' } });
  });
});
