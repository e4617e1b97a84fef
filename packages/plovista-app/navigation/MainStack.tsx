import { applyFilters } from '@plovista/core/hooks/bus';
import { useFilter } from '@plovista/core/hooks/drawing';
import { useExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import { useAppStorage } from '@plovista/core/state/appStorage';
import { KeyboardRoom } from '@plovista/platform/KeyboardRoom';
import { useIsRightToLeft } from '@plovista/platform/textDirection';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import type { ComponentType } from 'react';
import { useHeaderColors } from '../header/useHeaderColors';
import { useTopBar } from '../header/useTopBar';
import { BlockScreen } from '../screens/BlockScreen';
import { SwipeNavigationScreen } from '../swipe/SwipeNavigationScreen';
import { useTranslate } from '../theme/translations';
import { HomeDrawer } from './HomeDrawer';
import { showsHome } from './homeCondition';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'app-toolbar-background-component': (Background: ComponentType | undefined) => ComponentType | undefined;
    'plovista-navigation-screen-options': (options: StackNavigationOptions) => StackNavigationOptions;
    'initial-route-name': (name: string) => string;
  }
}

const Stack = createStackNavigator<Record<string, object | undefined>>();

/** Fades in over the screen below, which shows through a dimming overlay. */
const modal: StackNavigationOptions = {
  headerShown: false,
  presentation: 'transparentModal',
  cardOverlayEnabled: true,
  cardStyleInterpolator: ({ current: { progress } }) => ({
    cardStyle: {
      opacity: progress.interpolate({ inputRange: [0, 0.5, 0.9, 1], outputRange: [0, 0.25, 0.7, 1] }),
    },
    overlayStyle: {
      opacity: progress.interpolate({ inputRange: [0, 1], outputRange: [0, 0.5], extrapolate: 'clamp' }),
    },
  }),
};

function useScreenOptions(): StackNavigationOptions {
  const { background, text } = useHeaderColors();
  const isRightToLeft = useIsRightToLeft();
  const translate = useTranslate();
  const { isVisible: hasTopBar } = useTopBar();
  const isFlat = useExtensionAsBoolean('advanced-styles', 'remove_topbar_shadow');
  const Background = useFilter('app-toolbar-background-component', undefined);
  return useFilter('plovista-navigation-screen-options', {
    // Without it a card grows with its page in a browser, and no list inside scrolls.
    cardStyle: { flex: 1 },
    headerStyle: { backgroundColor: background, ...(isFlat ? { elevation: 0, shadowOpacity: 0 } : null) },
    // The bar above the pages leaves the status bar its room.
    headerStatusBarHeight: hasTopBar ? 0 : undefined,
    headerTitleAlign: isRightToLeft ? 'center' : 'left',
    headerTitleStyle: { color: text },
    headerTintColor: text,
    headerBackButtonDisplayMode: 'minimal',
    // Left to itself, it is read with the title of the page before, which may have none.
    headerBackAccessibilityLabel: translate('Back'),
    headerBackground: Background ? () => <Background /> : undefined,
  });
}

/** All screens that actions open. Only one of home and onboarding is there at a time. */
export function MainStack() {
  const isHome = useAppStorage(showsHome);
  const screenOptions = useScreenOptions();
  return (
    <Stack.Navigator
      id="main-stack-navigator"
      initialRouteName={isHome ? applyFilters('initial-route-name', 'Home') : 'OnboardingScreen'}
      screenOptions={screenOptions}
      screenLayout={({ navigation, children }) => (
        <KeyboardRoom isInFront={navigation.isFocused}>{children}</KeyboardRoom>
      )}
    >
      {isHome ? (
        <Stack.Screen name="Home" component={HomeDrawer} options={{ title: '', headerShown: false }} />
      ) : (
        <Stack.Screen
          name="OnboardingScreen"
          component={BlockScreen as ComponentType}
          initialParams={{ pageId: 'Onboarding' }}
          options={{ headerShown: false }}
        />
      )}
      <Stack.Screen name="BlockScreen" component={BlockScreen as ComponentType} options={{ title: ' ' }} />
      <Stack.Screen
        name="SwipeNavigation"
        component={SwipeNavigationScreen as ComponentType}
        options={{ title: ' ' }}
      />
      <Stack.Screen name="BlockScreenModal" component={BlockScreen as ComponentType} options={modal} />
    </Stack.Navigator>
  );
}
