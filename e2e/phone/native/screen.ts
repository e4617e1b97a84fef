import { outside } from './outside';

export const isIos = outside.platform === 'ios';

export const screen = { width: 390, height: 844, scale: 2, fontScale: 1, densityDpi: 320 };
export const pixels = {
  ...screen,
  width: screen.width * screen.scale,
  height: screen.height * screen.scale,
};

/** What a notch and the bar at the foot take away. */
export const insets = { top: 47, right: 0, bottom: 34, left: 0 };
