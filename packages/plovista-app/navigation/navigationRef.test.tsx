import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer, NavigationContext } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
import { useContext, useEffect, useState } from 'react';
import { Text } from 'react-native';
import { handleAction } from '../actions/handleAction';
import { leavePage } from '../actions/leavePage';
import { useReloadOnFocus } from '../list/useReloadOnFocus';
import { useOnFocus } from '../screens/useOnFocus';
import { navigationRef, push } from './navigationRef';

const Stack = createStackNavigator();
const Home = createStackNavigator();
const Tab = createBottomTabNavigator();

/** As in the app, the tabs are there once their page has been loaded. */
function Tabs() {
  const [isLoaded, setIsLoaded] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLoaded(true), 100);
    return () => clearTimeout(timer);
  }, []);
  return isLoaded ? (
    <Tab.Navigator>
      <Tab.Screen name="first">{() => <Text>First tab</Text>}</Tab.Screen>
      <Tab.Screen name="TabItemBlockScreen">
        {({ route }) => <Text>{JSON.stringify(route.params)}</Text>}
      </Tab.Screen>
    </Tab.Navigator>
  ) : null;
}

const HomeScreen = () => (
  <Home.Navigator>
    <Home.Screen name="Home Screen" component={Tabs} />
  </Home.Navigator>
);

test('a page opens inside the tabs of a home screen that is built anew for it, and leads back', async () => {
  jest.useFakeTimers();
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Home" component={HomeScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => jest.advanceTimersByTime(200));
  expect(screen.getByText('First tab')).toBeTruthy();

  const params = { pageId: 'linen', isNavigateInTab: true, resetNavigation: true };
  await act(() => handleAction({ action: 'OPEN_INAPP_PAGE', params }));
  act(() => jest.advanceTimersByTime(200));
  expect(screen.getByText(/"linen"/)).toBeTruthy();

  await act(() => handleAction({ action: 'GO_BACK' }));
  expect(screen.getByText('First tab')).toBeTruthy();
});

const read = jest.fn();

function Bag() {
  useReloadOnFocus(true, () => read('list'));
  useOnFocus(() => read('page'), { navigation: useContext(NavigationContext) });
  return null;
}

test('a page whose work is done closes, unless the shopper has left it or opened another above it', async () => {
  const Page = () => null;
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Bag" component={Bag} />
        <Stack.Screen name="Form" component={Page} />
        <Stack.Screen name="Help" component={Page} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const open = (): string[] => (navigationRef.getRootState()?.routes ?? []).map(({ name }) => name);
  await act(async () => push('Form'));
  const navigationRoute = { key: navigationRef.getCurrentRoute()?.key };
  const leave = () => act(() => handleAction(leavePage, { navigationRoute }));

  await act(async () => push('Help'));
  await leave();
  expect(open()).toEqual(['Bag', 'Form', 'Help']);
  await act(() => handleAction({ action: 'GO_BACK' }, { navigationRoute }));
  await leave();
  expect(open()).toEqual(['Bag']);

  // The shopper went back before the work was done, so the bag was read too early.
  read.mockClear();
  await leave();
  expect(open()).toEqual(['Bag']);
  expect(read.mock.calls.flat().sort()).toEqual(['list', 'page']);
  await act(async () => push('Help'));
  await leave();
  expect(open()).toEqual(['Bag', 'Help']);
});
