/*
 * Describes the page about the shop: a picture, address and hours, a button that dials and a link
 * to a web page. The link is built from the `origin` that the caller passes in.
 */
import { shop } from '@plovista/platform/shop';
import { banner, button, link, overline, panel, paragraph, screen, space, subtitle, title } from '../build';
import type { Page } from '../page';

/**
 * Worked out once, when the module loads. "+91 12 34" becomes "tel:+911234"; spaces alone are
 * dropped, so hyphens or brackets would stay.
 */
const telephone = `tel:${shop.contact.phone.replaceAll(' ', '')}`;

export const visit: Page = ({ picture, origin }) => ({
  title: 'Visit us',
  attributes: screen,
  blocks: [
    banner(picture('shopfront', { width: 1200, height: 1000 }), 'The shop on Mill Lane in the evening'),
    panel(
      { paddingTop: 28 },
      overline('THE SHOP'),
      title('Fourteen Mill Lane'),
      paragraph(
        'Ring the bell if the door sticks; it has done so since the flood. Somebody will come, and there will be coffee.',
      ),
      subtitle('Open'),
      paragraph(
        'Monday to Saturday, ten to seven. Thursdays until nine, because fittings are better without hurry.',
      ),
    ),
    button('Call the shop', { action: 'OPEN_URL', params: { url: telephone } }),
    link('How we look after your clothes', {
      action: 'OPEN_WEBVIEW',
      params: { url: `${origin}/plovista/web/care`, title: 'Care' },
    }),
    space(24),
  ],
});
