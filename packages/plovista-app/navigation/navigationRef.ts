import type { UnknownRecord } from '@plovista/core/types';
import {
  CommonActions,
  createNavigationContainerRef,
  DrawerActions,
  type NavigationAction,
  type NavigationState,
  StackActions,
} from '@react-navigation/native';

/** The shell attaches it to the navigation container. Until then the functions below do nothing. */
export const navigationRef = createNavigationContainerRef<Record<string, object | undefined>>();

/** Set when navigation is ready. */
export const isReadyRef = { current: false };

export function dispatchNav(action: NavigationAction): void {
  if (navigationRef.current) navigationRef.dispatch(action);
}

export const push = (screen: string, params?: object) => dispatchNav(StackActions.push(screen, params));

export const replace = (screen: string, params?: object) => dispatchNav(StackActions.replace(screen, params));

export const navigate = (screen: string, params?: object) =>
  dispatchNav(CommonActions.navigate(screen, params));

export function pop(count = 1): void {
  if (!navigationRef.current || !navigationRef.canGoBack()) return;
  // A page inside the tabs lies on no stack. It is left as by the phone's own way back.
  const isInTabs = navigationRef.getCurrentRoute()?.name === 'TabItemBlockScreen';
  dispatchNav(isInTabs ? CommonActions.goBack() : StackActions.pop(count));
}

interface TabScreen {
  screen: string;
  params: object;
}

/** Builds the home screen anew. One of its tab screens can be named: to navigate there, its tabs would have to be there. */
export function resetToHome(tab?: TabScreen): void {
  const params = tab && { screen: 'Home Screen', params: { ...tab, initial: false } };
  dispatchNav(CommonActions.reset({ index: 0, routes: [{ name: 'Home', params }] }));
}

/** Back to the first screen; from within the home's drawer or tabs, to a home built anew. */
export function popToTop(): void {
  const state = navigationRef.current?.getRootState();
  const nested = state?.routes[state.index]?.state;
  if (nested?.index !== undefined) resetToHome();
  else dispatchNav(StackActions.popToTop());
}

interface Route {
  key?: string;
  state?: { index?: number; routes: Route[] };
}

const leadsTo = ({ key: own, state }: Route, key: string): boolean =>
  own === key || Boolean(state?.routes.some((route) => leadsTo(route, key)));

/** Closes what lies above an open screen. Tells whether it is still there. */
export function returnTo(key: string): boolean {
  const routes: Route[] = navigationRef.current?.getRootState()?.routes ?? [];
  const place = routes.findLastIndex((route) => leadsTo(route, key));
  if (place < 0) return false;
  const above = routes.length - 1 - place;
  if (above > 0) pop(above);
  return true;
}

/** Whether a screen is open, with nothing above it and no other tab before it. */
export function isInFront(key: string): boolean {
  let state: Route['state'] = navigationRef.current?.getRootState();
  while (state) {
    const front: Route | undefined = state.routes[state.index ?? 0];
    if (front?.key === key) return true;
    state = front?.state;
  }
  return false;
}

/** Whether that screen of the main stack is open, with nothing below it. */
export function isOnlyScreen(name: string): boolean {
  const { routes = [] } = navigationRef.current?.getRootState() ?? {};
  return routes.length === 1 && routes[0]?.name === name;
}

/** Opens the drawer or closes it. Below another page it only closes, or one would come home to an open menu. */
export function toggleDrawer(): void {
  const state = navigationRef.current?.getRootState();
  const isAtHome = state?.routes[state.index]?.name === 'Home';
  dispatchNav(isAtHome ? DrawerActions.toggleDrawer() : DrawerActions.closeDrawer());
}

/** Whether any navigator in the state knows a screen of that name. */
export function hasScreenName(state: NavigationState | unknown, name: string): boolean {
  if (Array.isArray(state)) return state.some((entry) => hasScreenName(entry, name));
  if (typeof state !== 'object' || state === null) return false;
  const { routeNames } = state as UnknownRecord;
  if (Array.isArray(routeNames) && routeNames.includes(name)) return true;
  return Object.values(state).some((entry) => hasScreenName(entry, name));
}
