import { isEmpty } from '@plovista/core/dataSources/values';
import { addFilter, applyFilters } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';
import { getExtensionAsBoolean, type SettingKey } from '@plovista/core/plugins/extensionSettings';
import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import cloneDeep from 'lodash/cloneDeep';
import mapValues from 'lodash/mapValues';
import { defaultPageMetadata } from './defaultPageMetadata';

interface Handler {
  /** Switches the block on, among the settings of "app-settings". */
  setting: SettingKey<'app-settings', boolean>;
  name: string;
  attributes(pageId: string): UnknownRecord;
}

const pagesWithoutTabs = ['CheckoutPaymentWebview', 'ZoomableImage'];

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'custom-top-bar-pageId-hide': (pageIds: string[]) => string[];
    /** Whether a page without a data source gets the one of its id. */
    'plovista-default-page-datasource': (
      isTaken: boolean,
      page: { pageId: string; pageData: InAppPageRecord },
    ) => boolean;
  }
}

/** Blocks that draw nothing themselves, but set what stands around their page. */
const handlers: Handler[] = [
  {
    setting: 'enable_header_icon_handler',
    name: 'plovista/header-icon-handler',
    attributes: () => ({ iconName: 'APP_TITLE_IMAGE' }),
  },
  {
    setting: 'enable_bottom_bar_handler',
    name: 'plovista/bottom-tabs-handler',
    attributes: (pageId) => ({ source: 'default', isVisible: !pagesWithoutTabs.includes(pageId) }),
  },
  {
    setting: 'enable_top_bar_handler',
    name: 'plovista/top-bar-handler',
    attributes: (pageId) => ({
      isVisible: !applyFilters('custom-top-bar-pageId-hide', []).includes(pageId),
    }),
  },
];

function withBlock(page: InAppPageRecord, block: BlockRecord): InAppPageRecord {
  const footer = page.stickyFooter?.blocks ?? [];
  const isThere = [...footer, ...(page.blocks ?? [])].some(({ name }) => name === block.name);
  return isThere ? page : { ...page, stickyFooter: { ...page.stickyFooter, blocks: [...footer, block] } };
}

function withHandlers(page: InAppPageRecord, pageId: string): InAppPageRecord {
  let result = page;
  try {
    for (const { setting, name, attributes } of handlers) {
      if (!getExtensionAsBoolean('app-settings', setting)) continue;
      result = withBlock(result, { name, attributes: attributes(pageId) });
    }
  } catch (error) {
    logError(`The page ${pageId} lacks a handler block`, error);
  }
  return result;
}

/** What shows in a page's place stands in the same surroundings, unless it sets its own. */
function withHandlersInVariants(page: InAppPageRecord): InAppPageRecord {
  const all = [...(page.stickyFooter?.blocks ?? []), ...(page.blocks ?? [])];
  const own = all.filter(({ name }) => handlers.some((handler) => handler.name === name));
  if (own.length === 0 || !page.pageVariants) return page;
  // One without blocks is passed over.
  const complete = (variant: InAppPageRecord) =>
    variant.blocks?.length ? own.reduce(withBlock, variant) : variant;
  return { ...page, pageVariants: mapValues(page.pageVariants, complete) };
}

const defaultFields = ['dataSource', 'attributes', 'pageTypes', 'pageVariants'] as const;

function completePage(page: InAppPageRecord, { pageId }: { pageId: string }): InAppPageRecord {
  const pageData = withHandlers(page, pageId);
  const takesDataSource = applyFilters('plovista-default-page-datasource', true, { pageId, pageData });
  // Whoever changes the page later must not change the defaults.
  const defaults: InAppPageRecord = cloneDeep(defaultPageMetadata[pageId]) ?? {};
  const filled = defaultFields.filter(
    (field) => defaults[field] && isEmpty(pageData[field]) && (field !== 'dataSource' || takesDataSource),
  );
  return withHandlersInVariants({
    ...pageData,
    ...Object.fromEntries(filled.map((field) => [field, defaults[field]])),
  });
}

/** Gives every page the handler blocks that the shop has switched on, and the shop's pages what they lack. */
export function registerPageDefaults(): void {
  addFilter('inapp-page-data-response', 'shopify-pages-custom-attributes', completePage);
}
