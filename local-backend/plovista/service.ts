/*
 * Maps request paths to the modules that build the replies. Handlers for pages and the menu first
 * make a desk for the request's origin with `deskAt`; for pages, `write` then turns the entry and
 * that desk into the reply's data. Bundles and web pages are plain strings, looked up with `find`
 * and given their content type by `text`.
 */
import { type Call, type Reply, routes } from '../http';
import { picture } from '../pictures';
import { bundles } from './bundles';
import { configuration } from './configuration';
import { film } from './films';
import { menu } from './menu';
import { deskAt, type Page, write } from './page';
import { pages } from './pages';
import { notFound } from './pages/notFound';
import { reusableBlocks } from './reusable';
import { templates } from './templates';
import { webPages } from './web';

const lists: Record<string, Record<string, Page>> = {
  template: templates,
  'reusable-blocks': reusableBlocks,
};

/**
 * Looks at the table's own keys only, so a requested name such as `constructor` gives undefined
 * and not something inherited from Object.
 */
const find = <Entry>(table: Record<string, Entry>, name: string): Entry | undefined =>
  Object.hasOwn(table, name) ? table[name] : undefined;

function pageList({ query, origin }: Call): Reply {
  // A missing or unknown type is answered with an empty list, not with an error.
  const list = find(lists, query.get('type') ?? '') ?? {};
  const desk = deskAt(origin);
  return { body: { inAppPages: Object.entries(list).map(([id, page]) => write(id, page, desk)) } };
}

function pageById(id: string, { origin }: Call): Reply {
  const desk = deskAt(origin);
  // Later spreads win: where ids collide, an entry of `pages` replaces one of `templates`, which
  // replaces one of `reusableBlocks`.
  const page = find({ ...reusableBlocks, ...templates, ...pages }, id);
  return page ? { body: write(id, page, desk) } : { status: 404, body: write(id, notFound(id), desk) };
}

const text = (type: string, body: string | undefined): Reply | undefined =>
  body === undefined ? undefined : { headers: { 'Content-Type': `${type}; charset=utf-8` }, body };

/** The app platform's own backend: the configuration, pages and menu of the demo shop, and what they refer to. */
export const plovista = routes({
  'GET /v2/app-config': (_, { origin }) => ({ body: configuration(origin) }),
  'GET /v2/in-app-pages': (_, call) => pageList(call),
  'GET /v2/in-app-pages/:id': ({ id = '' }, call) => pageById(id, call),
  'GET /v1/menu': (_, { origin, query }) => ({ body: menu(deskAt(origin), query.get('language')) }),
  'GET /media/:file': ({ file = '' }, { query }) => picture(file, query),
  'GET /files/:name': ({ name = '' }, { headers }) => film(name, headers.range),
  'GET /bundles/:name': ({ name = '' }) => text('text/javascript', find(bundles, name)),
  'GET /web/:name': ({ name = '' }) => text('text/html', find(webPages, name)),
});
