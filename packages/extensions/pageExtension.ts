import { toInteger } from '@plovista/core/appSettings/readers';
import { addFilter } from '@plovista/core/hooks/bus';
import { type BlockPlace, insertBlocks } from '@plovista/core/pages/insertBlocks';
import { toList } from '@plovista/core/template/toList';
import type { BlockView, PluginRecord, UnknownRecord } from '@plovista/core/types';

type FindPlace = (settings: UnknownRecord) => BlockPlace;

interface PageExtension {
  id: string;
  /** The type of its block. */
  block: string;
  view: () => BlockView;
  /** What pages know the block by, unless it is the extension's id. */
  clientId?: string;
  /** The page that it goes on. Without one, the setting `pages` lists them. */
  page?: string;
  place: FindPlace;
  /** The setting that keeps the block out of the page when it is true. */
  hiddenBy?: string;
  /** What its filter callback is known by, unless it is the extension's id. */
  namespace?: string;
}

export const first: FindPlace = () => ({ at: 0 });

/** After the block at that index, unless the setting `block_position` names another. A zero names none. */
export const afterBlock =
  (index: number): FindPlace =>
  ({ block_position }) => ({ at: (toInteger(block_position) || index) + 1 });

/** In the header that stays in view when the setting has one of the values, else in such a footer. */
export const inHeaderIf =
  (setting: string, ...values: unknown[]): FindPlace =>
  (settings) => ({ area: values.includes(settings[setting]) ? 'stickyHeader' : 'stickyFooter', at: 0 });

/** An extension that puts one block into pages that come from elsewhere. The view reads the extension's settings. */
export function pageExtension({ id, block, view, clientId = id, page, ...row }: PageExtension): PluginRecord {
  return {
    id,
    activate(entry) {
      const settings: { pages?: ({ value?: string } | null)[] } & UnknownRecord = entry?.settings ?? {};
      if (row.hiddenBy && settings[row.hiddenBy] === true) return;
      const pageIds = page ? [page] : toList(settings.pages).map((choice) => choice?.value);
      const place = row.place(settings);
      addFilter('inapp-page-data-response', row.namespace ?? id, (description, { pageId }) => {
        // No page gets a header or a footer only for this.
        const hasPlace = !place.area || description[place.area]?.blocks;
        if (!hasPlace || !pageIds.includes(pageId)) return description;
        return insertBlocks(description, [{ name: block, clientId, attributes: {} }], place);
      });
    },
    blocks: { [block]: view },
  };
}
