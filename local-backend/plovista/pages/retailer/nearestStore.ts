/*
 * Builds a page of two panels, one with a line of text and the search bar for stores, the other
 * with the block for browsing them.
 */
import { palette } from '../../../pictures/palette';
import { halvornBlock, panel, paragraph, screen } from '../../build';
import type { Page } from '../../page';

/**
 * Both panels share it, so their sides line up. The paragraph sets its own left padding to 0.
 */
const onNight = { paddingLeft: 16, paddingRight: 16, paddingTop: 24 };

/** Finds the nearest store, here or in the sheet that opens from the header. */
export const nearestStore: Page = () => ({
  title: 'The nearest store',
  attributes: { ...screen, backgroundColor: palette.ink },
  toolBarItems: [halvornBlock('toolbar-pincode-icon', { showInBlack: true })],
  blocks: [
    panel(
      onNight,
      paragraph('Come for a fitting, or only for coffee.', { color: palette.paper, paddingLeft: 0 }),
      halvornBlock('find-nearest-store-search-bar', {}),
    ),
    panel(onNight, halvornBlock('browse-store', {})),
  ],
});
