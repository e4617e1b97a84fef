import clamp from 'lodash/clamp';

/**
 * How far below the upper edge of its banner a title stands, by where that edge is in the window. It holds still above
 * the tabs while the banner moves past it, and never leaves the banner.
 */
export const titleOffset = (top: number, bannerHeight: number, windowHeight: number): number =>
  clamp(Math.min(bannerHeight, windowHeight - tabsAndTitle) - Math.round(top) - 24, 20, bannerHeight - 80);

const tabsAndTitle = 138;
