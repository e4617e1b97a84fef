/*
 * Lays out four countdowns at different stages. Their dates are counted from the moment the page
 * is built, so the stages stay the same on whatever day it is asked for.
 */
import { palette } from '../../../pictures/palette';
import { block, screen, space } from '../../build';
import type { Page } from '../../page';

/**
 * In milliseconds, the unit of `Date.now()`.
 */
const hour = 3_600_000;

/** Countdowns with and without a picture, on their last day, and one that is over, which leaves nothing. */
export const countdowns: Page = ({ picture }) => {
  const cloth = picture('cloth', { width: 1000, height: 200 });
  // Five hours ahead, and the other dates are set off from it: 24 hours more is 29 hours ahead, 24
  // less is 19 hours ago.
  const soon = Date.now() + 5 * hour;
  return {
    title: 'Countdowns',
    attributes: screen,
    blocks: [
      block('count-down-timer', { date: soon + 100 * 24 * hour, title: 'Long before it begins' }),
      space(12),
      block('count-down-timer', {
        date: soon + 24 * hour,
        title: 'Over a low picture',
        titleColor: palette.paper,
        featureImg: { url: cloth.url, ...cloth.meta },
        stacked: true,
      }),
      space(12),
      block('count-down-timer', {
        date: soon,
        title: 'Today only',
        backgroundColor: palette.ivory,
        dangerBgColor: palette.clay,
      }),
      block('count-down-timer', { date: soon - 24 * hour, title: 'Yesterday' }),
    ],
  };
};
