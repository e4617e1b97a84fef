import { act, render, renderHook, screen } from '@testing-library/react-native';
import { memo } from 'react';
import { Text } from 'react-native';
import { setOption, useOption } from '../appSettings';
import { useExtensionConfig } from '../plugins/extensionSettings';
import { appPluginStoreApi } from '../plugins/store';
import { addFilter, applyFilters } from './bus';
import { useFilter, useFresh } from './drawing';
import { drawAnew, RedrawProvider } from './redraws';

declare module './points' {
  interface Filters {
    'test-greetings': (greetings: string[]) => string[];
  }
}

declare module '../appSettings' {
  interface Options {
    test_greeting?: string;
  }
}

declare module '../plugins/extensionSettings' {
  interface ExtensionSettings {
    'test-note': { text?: string };
  }
}

/** Compiled as the app's code is. The state keeps the compiler from leaving it alone. */
function useReadings() {
  const option = useOption('test_greeting', 'none');
  const setting = useExtensionConfig('test-note', 'text', 'none');
  const filtered = useFilter('test-greetings', []);
  const fresh = useFresh(() => applyFilters('test-greetings', []).length);
  const plain = applyFilters('test-greetings', []).length;
  return { option, setting, filtered, fresh, plain };
}

test('what changes without a word is read at each drawing', () => {
  const { result, rerender } = renderHook(useReadings);
  expect(result.current).toEqual({ option: 'none', setting: 'none', filtered: [], fresh: 0, plain: 0 });

  setOption('test_greeting', 'Hello');
  act(() =>
    appPluginStoreApi()
      .getState()
      .setPlugins({ 'test-note': { id: 'test-note', settings: { text: 'Hi' } } }),
  );
  addFilter('test-greetings', 'test', (greetings) => {
    greetings.push('Hey');
    return greetings;
  });
  rerender({});
  rerender({});
  // The plain call shows that this test runs compiled code.
  expect(result.current).toEqual({ option: 'Hello', setting: 'Hi', filtered: ['Hey'], fresh: 1, plain: 0 });
});

let sign = 'INR';
const Price = memo(function Price() {
  const price = useFresh(() => `${sign} 5`);
  return <Text>{`${price}, ${useFilter('test-greetings', [])}`}</Text>;
});

test('what shows all over the app is drawn anew when somebody says so, also where nothing else has changed', () => {
  addFilter('test-greetings', 'test', () => [sign]);
  render(<Price />, { wrapper: RedrawProvider });
  expect(screen.getByText('INR 5, INR')).toBeOnTheScreen();
  sign = '₹';
  act(drawAnew);
  expect(screen.getByText('₹ 5, ₹')).toBeOnTheScreen();
});
