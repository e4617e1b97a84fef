import { handleAction } from '@plovista/app/actions/handleAction';
import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { queryClient } from '@plovista/core/services/queryClient';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { storage } from '@plovista/platform/storage';
import { act, waitFor } from '@testing-library/react-native';
import { followTerms } from '../../data/client/followTerms';
import { answerMethods } from '../../testing/answerMethods';
import { openShop } from '../../testing/openShop';
import { useResetInAppPage } from '../page/useResetInAppPage';
import { useCountry } from './useCountry';
import { useMenuItems } from './useMenuItems';
import { useMetaObjectListQuery } from './useMetaObjectListQuery';
import { useNavigationActions } from './useNavigationActions';

jest.mock('@plovista/app/actions/handleAction');

describe('the country', () => {
  openShop({});

  it('is chosen among those of the shop, and outlives the screen', async () => {
    const { result } = renderHookOnPage(useCountry);
    expect(result.current).toMatchObject({ isLoading: true, countries: [] });
    await waitFor(() => expect(result.current.isLoading).toBe(false));
    expect(result.current.currentCountry).toBeUndefined();
    const { countryCodes, availableCountriesDict } = result.current;
    const code = countryCodes.find((entry) => entry !== 'IN') ?? '';
    const country = availableCountriesDict[code];

    await act(async () => result.current.setCurrentCountryByCode('XX'));
    expect(result.current.currentCountry).toBeUndefined();
    await act(async () => result.current.setCurrentCountryByCode(code));
    const chosen = {
      country: code,
      currency: country?.currency.isoCode,
      currencySymbol: country?.currency.symbol,
    };
    expect(appStorageApi().getState()).toMatchObject(chosen);
    expect(JSON.parse((await storage.get('local_country')) ?? '')).toEqual(country);

    appStorageApi().setState({ country: null, currency: null, currencySymbol: null });
    const next = renderHookOnPage(useCountry);
    await waitFor(() => expect(next.result.current.currentCountry).toEqual(country));
    expect(appStorageApi().getState()).toMatchObject(chosen);
  });

  it('and the language leave nothing behind that was read in other terms', () => {
    followTerms();
    for (const change of [{ country: 'US' }, { language: 'ar' }]) {
      queryClient.setQueryData(['membership'], 'in rupees and English');
      appStorageApi().setState({ currency: 'INR' });
      expect(queryClient.getQueryData(['membership'])).toBeDefined();
      appStorageApi().setState(change);
      expect(queryClient.getQueryData(['membership'])).toBeUndefined();
    }
  });
});

it('lists the menu and the shop’s own records to the last', async () => {
  await appStorageRestored;
  const page = (nodes: unknown[], hasNextPage: boolean) => ({
    data: { data: { metaobjects: { nodes, pageInfo: { hasNextPage } } } },
  });
  const pages = [page([{ id: 1 }, null], true), page([{ id: 2 }], false)];
  const calls = answerMethods({
    getNavigationMenu: () => ({ data: { blocks: ['shirts'] } }),
    metaObjects: ({ page: number = 1 }) => pages[number - 1],
  });
  const { result } = renderHookOnPage(() => ({
    menu: useMenuItems(),
    list: useMetaObjectListQuery({ type: 'store' }),
  }));
  await act(async () => {});
  expect(result.current.menu).toMatchObject({ isSuccess: true, blocks: ['shirts'] });
  expect(result.current.list.hasNextPage).toBe(true);
  await act(async () => void (await result.current.list.fetchNextPage()));
  expect(result.current.list).toMatchObject({ hasNextPage: false, items: { list: [{ id: 1 }, { id: 2 }] } });
  expect(calls.at(-1)).toMatchObject({ params: { type: 'store' }, page: 2 });
});

it('leads to the screens, and has the open one look up its description again', async () => {
  const { result, page } = renderHookOnPage(() => ({
    open: useNavigationActions(),
    reset: useResetInAppPage(),
  }));
  await result.current.open.openCheckout();
  await result.current.open.openOrderDetailById({ orderId: '5' });
  expect(jest.mocked(handleAction).mock.calls).toEqual([
    [{ action: 'OPEN_ORDER_BY_ID', params: { orderId: '5' } }],
  ]);
  const seen = [1, 2].map(() => {
    act(() => result.current.reset.resetInAppPage());
    return page().refreshInAppPage;
  });
  expect(seen).toEqual([true, false]);
});
