/*
 * Registers a demo page on which a text repeats the value of a phone field. Activating the plug-in
 * hands the page record to the page registry. The input and the text are linked only through page
 * state: the input is named phone, and the text depends on _formData and reads phone from it.
 */
import { pages } from '@plovista/core/registries/pages';
import type { InAppPageRecord, PluginRecord } from '@plovista/core/types';

const formList: InAppPageRecord = {
  id: 'FormList',
  status: 'active',
  title: 'FormList',
  attributes: { renderType: 'normal' },
  blocks: [
    {
      name: 'plovista/layout',
      clientId: 'form-list',
      attributes: { style: { padding: 12 } },
      innerBlocks: [
        {
          name: 'plovista/floating-label-input',
          clientId: 'form-list-phone',
          attributes: {
            label: 'Mobile Number',
            name: 'phone',
            status: 'grey',
            caption: 'In case we need to contact you about your order',
            type: 'number',
            defaultValue: '9876543210',
          },
        },
        {
          name: 'plovista/text',
          clientId: 'form-list-echo',
          dependencies: { pageState: ['_formData'] },
          attributes: { content: '{{pageState._formData.phone}}' },
        },
      ],
    },
  ],
};

/** Shows how a field of a page and a text that repeats it are written. */
export const platformDemo: PluginRecord = {
  id: 'plovista-platform-demo',
  name: 'Plovista-platform-demo',
  // The name passed here repeats the record's own id, so the two have to change together.
  activate: () => pages.registerPage('FormList', formList),
};
