/*
 * Builds a page that shows blocks which act on the app around it, and page breaks which put off
 * the rest. Three handlers come first, for the header icon, the top bar and the bottom tabs; then
 * three stretches follow with a break between neighbours.
 */
import type { BlockRecord } from '@plovista/core/types';
import { banner, block, note, panel, screen, space, title } from '../../build';
import type { Page } from '../../page';

/**
 * Without an argument `scrollThreshold` is undefined, which leaves the distance to the block
 * itself.
 */
const pageBreak = (scrollThreshold?: number): BlockRecord => block('page-break', { scrollThreshold });

/** Steers the app around the page, and comes in three stretches. */
export const chrome: Page = ({ picture }) => {
  // The 240 of space at the end keeps the next stretch further down.
  const stretch = (number: string, ...blocks: BlockRecord[]) => [
    panel({ paddingTop: 28 }, title(number)),
    ...blocks,
    space(240),
  ];
  return {
    title: 'Page breaks and handlers',
    attributes: { ...screen, showToolbarLogo: true },
    blocks: [
      block('header-icon-handler', { iconName: 'APP_TITLE_IMAGE' }),
      block('top-bar-handler', { isVisible: false }),
      block('bottom-tabs-handler', { isVisible: false }),
      note('The logo above is this page’s doing. Scroll on: the rest is built when you come near it.', {
        paddingTop: 20,
      }),
      ...stretch('First stretch', banner(picture('atelier'), 'The workroom')),
      pageBreak(0.4),
      ...stretch('Second stretch', banner(picture('shopfront'), 'The shop')),
      pageBreak(),
      ...stretch('Third stretch', banner(picture('rooftops'), 'The town')),
    ],
  };
};
