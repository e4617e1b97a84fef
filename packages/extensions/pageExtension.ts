import { toInteger } from '@plovista/core/appSettings/readers';
import { addFilter } from '@plovista/core/hooks/bus';
import { type BlockPlace, insertBlocks } from '@plovista/core/pages/insertBlocks';
import type { ExtensionId, ExtensionSettings, SettingKey } from '@plovista/core/plugins/extensionSettings';
import { toList } from '@plovista/core/template/toList';
import type { BlockView, PluginRecord } from '@plovista/core/types';

/** What the shop can say of the place of each. */
export interface PlaceSettings {
  /** The pages that it goes on, unless it belongs on one. */
  pages?: ({ value?: string } | null)[];
  /** The index of the block that it comes after. */
  block_position?: number | string;
}

interface PageExtension<Id extends ExtensionId> {
  id: Id;
  /** The type of its block. */
  block: string;
  view: () => BlockView;
  /** What pages know the block by, unless it is the extension's id. */
  clientId?: string;
  /** The page that it goes on. Without one, the setting `pages` lists them. */
  page?: string;
  place(settings: ExtensionSettings[Id]): BlockPlace;
  /** The setting that keeps the block out of the page when it is true. */
  hiddenBy?: SettingKey<Id, boolean>;
  /** What its filter callback is known by, unless it is the extension's id. */
  namespace?: string;
}

export const first = (): BlockPlace => ({ at: 0 });

/** After the block at that index, unless the setting `block_position` names another. A zero names none. */
export const afterBlock =
  (index: number) =>
  ({ block_position }: PlaceSettings): BlockPlace => ({ at: (toInteger(block_position) || index) + 1 });

/** In the header that stays in view when the setting has one of the values, else in such a footer. */
export const inHeaderIf =
  <Setting extends string>(setting: Setting, ...values: unknown[]) =>
  (settings: { [Name in Setting]?: unknown }): BlockPlace => ({
    area: values.includes(settings[setting]) ? 'stickyHeader' : 'stickyFooter',
    at: 0,
  });

/** An extension that puts one block into pages that come from elsewhere. The view reads the extension's settings. */
export function pageExtension<Id extends ExtensionId>({
  id,
  block,
  view,
  clientId = id,
  page,
  ...row
}: PageExtension<Id>): PluginRecord {
  return {
    id,
    activate(entry) {
      const settings = (entry?.settings ?? {}) as ExtensionSettings[Id] & PlaceSettings;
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
