import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import { type BottomTabNavigationOptions, createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen, within } from '@testing-library/react-native';
import { TabBar } from './TabBar';

const Tab = createBottomTabNavigator();

test('a tab counts what is in the bag, or what is saved', () => {
  const counting = (count: string) => ({ count }) as BottomTabNavigationOptions;
  render(
    <NavigationContainer>
      <Tab.Navigator tabBar={(props) => <TabBar {...props} />}>
        <Tab.Screen name="Bag" options={counting('cart')}>
          {() => null}
        </Tab.Screen>
        <Tab.Screen name="Saved" options={counting('wishlist')}>
          {() => null}
        </Tab.Screen>
      </Tab.Navigator>
    </NavigationContainer>,
  );
  expect(screen.getAllByText('0')).toHaveLength(2);
  const lines = { nodes: [{ quantity: 1 }, { quantity: 2 }] };
  act(() => storeAnyway({ shopifyCart: { lines }, saved_items_count: 5 }));
  expect(within(screen.getByRole('tab', { name: 'Bag, 3' })).getByText('3')).toBeTruthy();
  expect(within(screen.getByRole('tab', { name: 'Saved, 5' })).getByText('5')).toBeTruthy();
});
