/*
 * Shows the welcome screen: a picture of the shopfront behind everything, and a sticky footer that
 * holds all the text and the one link, to the login page. The list of ordinary blocks is empty on
 * purpose, since the page has nothing to scroll.
 */
import { palette } from '../../pictures/palette';
import { link, overline, panel, paragraph, title } from '../build';
import type { Page } from '../page';

/**
 * The picture ends 240 points above the lower edge, a fixed number that does not follow the
 * footer's height, so longer text there calls for another look at it. Page and panel share
 * `palette.ink`, so no seam shows between them.
 */
export const onboarding: Page = ({ picture }) => ({
  title: 'Welcome',
  attributes: {
    headerShown: false,
    backgroundColor: palette.ink,
    rootContainerStyle: { flex: 1 },
    contentContainerStyle: { flex: 1 },
    pageBackgroundImageUri: picture('shopfront').url,
    pageBackgroundImageResizeMode: 'cover',
    // What is at street level stays above the footer.
    pageBackgroundImageStyle: { bottom: 240, height: 'auto' },
  },
  blocks: [],
  stickyFooter: {
    blocks: [
      panel(
        { bgColor: palette.ink, paddingTop: 28, paddingBottom: 20 },
        overline('MILL LANE, AFTER HOURS', { color: palette.brass }),
        title('The lights are on. Come in.', { color: palette.paper }),
        paragraph(
          'Shirts, suits and the people who make them. This is our demo shop: one tap signs you in.',
          {
            color: palette.mist,
          },
        ),
        link(
          'Log in, or open an account',
          { action: 'OPEN_LOGIN_PAGE' },
          { alignment: 'center', color: palette.paper },
        ),
      ),
    ],
  },
});
