/*
 * Takes one sheet through never opened, open, closed, open again and removed, and checks that its
 * content is mounted once and goes with its owner.
 */
import { render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';
import { KeptSheet, withKeptSheets } from './KeptSheet';

test('what a sheet shows lives on while it is closed, and only from its first opening to the end of its page', () => {
  // Called from a mount effect, so a second call would mean that the content had been made anew.
  const made = jest.fn();
  function Design() {
    useEffect(made, []);
    return <Text>Two pleats</Text>;
  }
  const App = withKeptSheets(() => null);
  const draw = (isVisible?: boolean) => (
    <>
      {isVisible !== undefined && (
        <KeptSheet isVisible={isVisible} onBack={jest.fn()} label="Design">
          <Design />
        </KeptSheet>
      )}
      <App />
    </>
  );
  // Finds closed content too; null therefore means not mounted, not merely hidden.
  const find = () => screen.queryByText('Two pleats', { includeHiddenElements: true });

  render(draw(false));
  expect(find()).toBeNull();
  screen.rerender(draw(true));
  expect(find()).toBeVisible();
  screen.rerender(draw(false));
  expect(find()).not.toBeVisible();
  screen.rerender(draw(true));
  expect(find()).toBeVisible();
  expect(made).toHaveBeenCalledTimes(1);
  screen.rerender(draw());
  expect(find()).toBeNull();
});
