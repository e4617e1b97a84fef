/*
 * Pins down how much room spaceBelow asks for on each platform while input_bottom_space is 50: on
 * Android's product page those 50 stay even without a keyboard.
 */
import { setSettings } from '../../settings';
import { spaceBelow } from './KeyboardSpacer';

test.each([
  ['ios', 336, false, 236],
  ['ios', 0, true, 0],
  ['android', 300, true, 100],
  ['android', 240, true, 50],
  ['android', 0, true, 50],
  ['android', 300, false, 0],
  ['web', 300, true, 0],
])(
  'on %s, a keyboard of %s points, on a product’s page: %s, needs %s',
  (platform, keyboard, isPDP, space) => {
    setSettings({ input_bottom_space: '50' });
    expect(spaceBelow(keyboard, isPDP, platform)).toBe(space);
  },
);
