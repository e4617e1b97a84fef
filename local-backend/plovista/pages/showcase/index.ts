/*
 * Gathers the pages that show the core blocks and gives each the id under which it is opened. The
 * overview is the way in: it links to the others by id, and adds the links of the gallery below
 * its own. The `showcase` record maps the ids to the functions that build the pages.
 */
import { link, openPage, overline, panel, paragraph, screen, space, subtitle, title } from '../../build';
import type { Page } from '../../page';
import { galleryLinks } from '../gallery';
import { chrome } from './chrome';
import { containers } from './containers';
import { headings } from './headings';
import { lists } from './lists';
import { pictures } from './pictures';
import { openPlayground, playground } from './playground';
import { remote } from './remote';
import { templates } from './templates';
import { videos } from './videos';

/**
 * The ids in these links have to match the keys of `showcase`, so rename both together.
 * `catalogue` and `states` are not among those keys and depend on being registered outside this
 * record. The playground is opened by an action of its own, because it needs a `collectionId` that
 * a bare `openPage` with an id does not name.
 */
const overview: Page = () => ({
  title: 'Blocks',
  attributes: screen,
  blocks: [
    panel(
      { paddingTop: 28, paddingBottom: 8 },
      overline('EVERY CORE BLOCK'),
      title('What pages are made of'),
      paragraph(
        'Each of these pages shows some of the app’s own block types, with what their attributes do.',
      ),
    ),
    link('Headings', openPage('blocks-headings')),
    link('Pictures, grids, strips and sliders', openPage('blocks-pictures')),
    link('Videos', openPage('blocks-videos')),
    link('Rows, menus and other containers', openPage('blocks-containers')),
    link('Lists from data sources', openPage('blocks-lists')),
    link('A list without end', openPage('catalogue')),
    link('Page breaks and handlers', openPage('blocks-chrome')),
    link('Templates', openPage('blocks-templates')),
    link('Downloaded blocks', openPage('blocks-remote')),
    link('Product grid playground', openPlayground),
    link('Loading, empty and failed', openPage('states')),
    subtitle('The kits that the blocks are drawn with'),
    ...galleryLinks,
    space(24),
  ],
});

/** Every core block type, in its useful variants. */
export const showcase: Record<string, Page> = {
  blocks: overview,
  'blocks-headings': headings,
  'blocks-pictures': pictures,
  'blocks-videos': videos,
  'blocks-containers': containers,
  'blocks-lists': lists,
  'blocks-chrome': chrome,
  'blocks-templates': templates,
  'blocks-remote': remote,
  'blocks-playground': playground,
};
