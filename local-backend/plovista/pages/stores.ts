import { shopBlock } from '../build';
import type { Page } from '../page';

/** Lists records that the shop keeps for itself. Each record fills in the templates. */
export const stores: Page = () => ({
  title: 'Our stores',
  attributes: {
    renderType: 'normal',
    rootContainerStyle: { flex: 1 },
    contentContainerStyle: { flex: 1, paddingTop: 16, paddingHorizontal: 16 },
  },
  blocks: [
    shopBlock('meta-object-list', {
      type: 'our_store',
      itemBlockName: 'plovista/card',
      itemAttributes: {
        featureImg: '{{blockItem.store_banner.reference.image.url}}',
        titleMeta: '{{blockItem.city.value}}',
        title: '{{blockItem.store_name.value}}',
        excerpt: '{{blockItem.address.value}}',
        extraText: '{{blockItem.time.value}} · Call {{blockItem.store_contact_number.value}}',
        plovistaAction: {
          action: 'OPEN_URL',
          params: { url: "tel:{{blockItem.store_contact_number.value.replaceAll(' ', '')}}" },
        },
      },
      ___excludeParsing: ['itemAttributes'],
    }),
  ],
});
