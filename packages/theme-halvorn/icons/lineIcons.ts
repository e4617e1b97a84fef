/*
 * Holds the theme's one-colour icons as path data and turns them into components with `svgIcon`.
 * Two paths are kept as constants because they are drawn in more than one way.
 */
import { svgIcon } from './svgIcon';

/**
 * Set on the paths themselves, so a `fill` given to one of these icons does not recolour it. For
 * another colour, draw the path directly, as `DeliveryTruckSvg` does.
 */
export const ink = '#151515';

/**
 * Used by both `BackSvg` and `backArrowXml`. It is drawn for a box of 18 by 16, which both have to
 * keep.
 */
const backArrow = 'M8.03 1.03 1.06 8l6.97 6.97 1.06-1.06-5.16-5.16H17.5v-1.5H3.93l5.16-5.16-1.06-1.06Z';

/** An outlined truck that faces right, with a tick on its load: 18 wide and 14 high. */
export const truckWithTick =
  'M0 0H11.4V11H6.3V9.8H10.2V1.2H1.2V9.8H1.9V11H0V0ZM11.4 3.2H14.9L18 6.7V11H16V9.8H16.8V7.15L14.36 4.4H11.4V3.2ZM10.2 9.8H11.7V11H10.2V9.8ZM1.5 11.4a2.6 2.6 0 1 1 5.2 0a2.6 2.6 0 1 1 -5.2 0ZM2.7 11.4a1.4 1.4 0 1 0 2.8 0a1.4 1.4 0 1 0 -2.8 0ZM11.25 11.4a2.6 2.6 0 1 1 5.2 0a2.6 2.6 0 1 1 -5.2 0ZM12.45 11.4a1.4 1.4 0 1 0 2.8 0a1.4 1.4 0 1 0 -2.8 0ZM3.35 4.85 4.2 4 5.2 5 7.5 2.7 8.35 3.55 5.2 6.7Z';

/** The back arrow for who can only draw SVG as text. */
export const backArrowXml = `<svg xmlns="http://www.w3.org/2000/svg" width="18" height="16" viewBox="0 0 18 16" fill="none"><path d="${backArrow}" fill="${ink}"/></svg>`;

export const BackSvg = svgIcon(18, 16, [[ink, backArrow]]);
/**
 * The outline is a filled shape with a hole. The inner contour runs against the outer one, which
 * leaves it empty under SVG's default fill rule; turned the same way, the bag would be solid.
 */
export const BagSvg = svgIcon(14, 16, [
  [
    ink,
    'M.8 4H13.2L14 16H0L.8 4ZM1.9 5.2 1.28 14.8H12.72L12.1 5.2H1.9ZM3.8 4V3.2a3.2 3.2 0 0 1 6.4 0V4H9V3.2a2 2 0 0 0-4 0V4H3.8Z',
  ],
]);
export const CloseSvg = svgIcon(16, 16, [
  [
    ink,
    'M1.06 0 8 6.94 14.94 0 16 1.06 9.06 8 16 14.94 14.94 16 8 9.06 1.06 16 0 14.94 6.94 8 0 1.06 1.06 0Z',
  ],
]);
export const LikeSvg = svgIcon(18, 15, [
  [
    ink,
    'M9 15 1.4 7.7A4.72 4.72 0 0 1 1.4 1.15 4.72 4.72 0 0 1 8.1 1.15L9 2.03 9.9 1.15A4.72 4.72 0 0 1 16.6 1.15 4.72 4.72 0 0 1 16.6 7.7L9 15ZM9 13.3 15.75 6.82A3.45 3.45 0 0 0 15.75 2.05 3.45 3.45 0 0 0 10.78 2.05L9 3.78 7.22 2.05A3.45 3.45 0 0 0 2.25 2.05 3.45 3.45 0 0 0 2.25 6.82L9 13.3Z',
  ],
]);
/**
 * Points right and does not turn by itself where text runs from right to left; that takes an
 * `AlongText` around it.
 */
export const R8ArrowSvg = svgIcon(7, 13, [[ink, 'M.94 0 7 6.5.94 13 0 12.12 5.24 6.5 0 .88.94 0Z']]);
/**
 * Three rings joined by two bars. Each ring has an outer radius of 2.9 and an inner one of 1.7, so
 * its line is 1.2 thick.
 */
export const ShareSvg = svgIcon(14, 16, [
  [
    ink,
    'M8.1 2.9a2.9 2.9 0 1 1 5.8 0a2.9 2.9 0 1 1 -5.8 0ZM9.3 2.9a1.7 1.7 0 1 0 3.4 0a1.7 1.7 0 1 0 -3.4 0ZM0 8a2.9 2.9 0 1 1 5.8 0a2.9 2.9 0 1 1 -5.8 0ZM1.2 8a1.7 1.7 0 1 0 3.4 0a1.7 1.7 0 1 0 -3.4 0ZM8.1 13.1a2.9 2.9 0 1 1 5.8 0a2.9 2.9 0 1 1 -5.8 0ZM9.3 13.1a1.7 1.7 0 1 0 3.4 0a1.7 1.7 0 1 0 -3.4 0ZM4.91 6.03 8.35 3.86 8.99 4.87 5.55 7.04ZM5.55 8.96 8.99 11.13 8.35 12.14 4.91 9.97Z',
  ],
]);
export const ShippingTruckSvg = svgIcon(18, 14, [[ink, truckWithTick]]);
