/*
 * Checks the header's parts without a real navigator: the icon button by pressing it, the height
 * rule as a plain function, and the scrolling header through a hook with mocked navigation. The
 * scrolling tests share openPage, which feeds offsets to the handler and reads back the style that
 * was handed to the navigator.
 */
import { AppStateProvider, appStateApi, createAppStateStore } from '@plovista/core/state/appState';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, Text } from 'react-native';
import { HeaderIconButton } from './HeaderIconButton';
import { getHeaderHeight, type HeaderAttributes, useAnimatedHeader } from './useAnimatedHeader';
import { useTopBar } from './useTopBar';

const wrapper = ({ children }: { children: ReactNode }) => (
  <AppStateProvider createStore={createAppStateStore()}>{children}</AppStateProvider>
);

test("a header button runs its action, or the caller's press where nobody can run one", () => {
  const onAction = jest.fn();
  const onPress = jest.fn();
  const attributes = { plovistaAction: { action: 'OPEN_CART' }, itemCount: 3 };
  const { rerender } = render(<HeaderIconButton {...{ attributes, onAction, onPress }} clientId="cart" />);
  fireEvent.press(screen.getByTestId('cart'));
  expect(onAction).toHaveBeenCalledWith({ action: 'OPEN_CART' });
  expect(onPress).not.toHaveBeenCalled();
  expect(screen.getByText('3')).toBeVisible();

  // The action is still in the attributes, but without onAction the press must reach the caller.
  // The single call counted is this one, as the first press was shown to make none.
  rerender(<HeaderIconButton {...{ attributes, onPress }} clientId="cart" />);
  fireEvent.press(screen.getByTestId('cart'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

// Both are given on purpose: the drawing has to win over iconName.
test("a drawing of the shop's own takes the glyph's place", () => {
  const svgIcon = <Text>Own icon</Text>;
  render(<HeaderIconButton attributes={{ svgIcon, iconName: 'menu' }} />);
  expect(screen.getByText('Own icon')).toBeVisible();
});

test.each([
  ['ios', 844 / 390, 47, 108],
  ['ios', 667 / 375, 20, 72],
  ['android', 2, 0, 56],
  ['android', 2, 24, 80],
])(
  'on %s with a window of ratio %d and an inset of %i the header is %4$i high',
  (os, ratio, inset, height) => {
    // On iOS only the ratio counts: 844 / 390 is about 2.16, above the limit of 1.8, so 108, while
    // 667 / 375 is about 1.78, so 72. Android adds the inset to 56, which makes 80 of 24.
    expect(getHeaderHeight(os, ratio, inset)).toBe(height);
  },
);

/**
 * The options are expected on the parent, because the hook climbs to the outermost navigator
 * before it sets them. The parent has no getParent, which ends the climb.
 */
function openPage(headerAttributes: HeaderAttributes) {
  const parent = { setOptions: jest.fn() };
  const navigation = { setOptions: jest.fn(), getParent: () => parent };
  const { result } = renderHook(() => useAnimatedHeader({ navigation, headerAttributes }), { wrapper });
  const { headerHeight, handleScroll } = result.current;
  const scrollTo = (y: number) =>
    handleScroll?.({
      nativeEvent: { contentOffset: { x: 0, y } },
    } as NativeSyntheticEvent<NativeScrollEvent>);
  // The style holds animated values, not numbers. Turning it into JSON writes out the value each
  // has at that moment, so one set of options shows a new state after each scroll.
  const headerStyle = () => JSON.parse(JSON.stringify(parent.setOptions.mock.lastCall?.[0].headerStyle));
  return { headerHeight, handleScroll, scrollTo, headerStyle, setOptions: parent.setOptions };
}

// Scrolling to 1000 moves the header by no more than its own height, so it is just hidden. Going
// back by half that height brings half of it back, although the page is still far from its top.
test('the header leaves while the page scrolls down and comes back on the way up', () => {
  const { headerHeight, scrollTo, headerStyle } = openPage({ hideHeaderOnScroll: true });
  expect(headerHeight).toBeGreaterThan(0);
  expect(headerStyle()).toMatchObject({ opacity: 1, transform: [{ translateY: 0 }] });
  scrollTo(1000);
  expect(headerStyle()).toMatchObject({ opacity: 0, transform: [{ translateY: -headerHeight }] });
  scrollTo(1000 - headerHeight / 2);
  expect(headerStyle()).toMatchObject({ opacity: 0.5, transform: [{ translateY: -headerHeight / 2 }] });
});

// The page gets no space to leave free, yet the handler must remain, since the background fades in
// with the scroll offset.
test('a transparent header takes no room from the page', () => {
  const page = openPage({ hideHeaderOnScroll: true, transparentHeaderOnScroll: true });
  expect(page.headerHeight).toBe(0);
  expect(page.handleScroll).toBeDefined();
});

// The text 'true' must not count. The hook then gives no handler and leaves the navigator's
// options untouched.
test('only true itself lets the header leave', () => {
  const page = openPage({ hideHeaderOnScroll: 'true' });
  expect(page).toMatchObject({ headerHeight: 0, handleScroll: undefined });
  expect(page.setOptions).not.toHaveBeenCalled();
});

// The listener is added after the hook has mounted, so it counts only the writes that follow. The
// second call repeats the same value and must not notify again.
test('the top bar is written to the app state when it changes', () => {
  const { result } = renderHook(useTopBar, { wrapper });
  const listener = jest.fn();
  appStateApi()?.subscribe(listener);
  act(() => result.current.setTopBarVisibility(true));
  act(() => result.current.setTopBarVisibility(true));
  expect(listener).toHaveBeenCalledTimes(1);
  expect(result.current.isVisible).toBe(true);
});
