import { addFilter } from '@plovista/core/hooks/bus';
import { entriesOf } from '@plovista/core/template/toList';
import type { BlockRecord, PluginRecord } from '@plovista/core/types';

interface Section {
  block_title?: string;
  data?: unknown;
  /** "accordion" folds the section away below its title. */
  ui_type?: string;
  /** The data of an accordion is HTML. */
  html?: unknown;
  disableNextLineSplitting?: unknown;
}

interface ExtraFieldsSettings {
  pdp_extra_fields?: (Section | null)[];
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'product-extra-fields': ExtraFieldsSettings;
  }
}

/** Whoever edits the settings has a single line, and writes `\n` where another one begins. */
const withLines = ({ data = '', disableNextLineSplitting }: Section, lineBreak: string) =>
  disableNextLineSplitting ? data : String(data).replaceAll('\\n', lineBreak);

function toBlock(section: Section): BlockRecord {
  const { block_title: title = '', ui_type, html } = section;
  if (ui_type !== 'accordion') {
    const attributes = { blockTitle: title, content: withLines(section, '<br>') };
    return { name: 'plovista/text-block', attributes };
  }
  const data = withLines(section, html ? '<br>' : '\n');
  return { name: 'plovista/accordion', attributes: { title, type: html ? 'html' : 'text', data } };
}

export function populateProductExtraFields({ settings }: { settings: ExtraFieldsSettings }): void {
  const sections = entriesOf(settings.pdp_extra_fields).map(toBlock);
  addFilter('plovista-slot-blocks', 'product-extra-fields-', (others, { key }) =>
    key === 'product_extra_fields' ? [...(others ?? []), ...sections] : others,
  );
}

/** Adds sections of text to the pages of products, the same to all. */
export const productExtraFields: PluginRecord<'product-extra-fields'> = {
  id: 'product-extra-fields',
  name: 'Product Extra Fields',
  activate: (entry) => populateProductExtraFields({ settings: entry?.settings ?? {} }),
};
