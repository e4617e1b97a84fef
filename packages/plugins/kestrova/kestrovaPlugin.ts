import { translate } from '@plovista/app/theme/translations';
import { addFilter } from '@plovista/core/hooks/bus';
import { insertBlocks } from '@plovista/core/pages/insertBlocks';
import type { BlockRecord, PluginRecord, UnknownRecord } from '@plovista/core/types';
import dayjs from 'dayjs';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    [id: `kestrova-${string}`]: {
      show_delivery_date_in_pdp?: boolean;
      delivery_within_working_days_count?: number | string;
    };
  }
}

const sizes = ['EU', 'US', 'UK'];

/** A size that the catalogue gives in three countries' numbers has a line for each of them. */
function withCountries(title: string): string {
  const parts = title.split(',');
  return parts.length === sizes.length
    ? parts.map((part, index) => `${sizes[index]} ${part}`).join(' \n')
    : title;
}

const daysToMonday: Record<number, number> = { 6: 2, 0: 1 };

/** When what is ordered today arrives; weekends don't count. */
function deliveryDate(workingDays: number): string {
  let date = dayjs();
  for (let day = 1; day <= workingDays; day++) {
    date = date.add(1, 'day');
    date = date.add(daysToMonday[date.day()] ?? 0, 'day');
  }
  return date.format('ddd, DD MMM YYYY');
}

/** A row that leads nowhere. In the smaller type, a date finds room in it. */
const line = (clientId: string, attributes: UnknownRecord): BlockRecord => ({
  name: 'plovista/actionbar',
  clientId,
  attributes: { drawerItem: true, rightIcon: '', containerStyle: { paddingHorizontal: 12 }, ...attributes },
});

const promises = (workingDays: number): BlockRecord[] => [
  line('plovista-delivery-option-block', { leftIcon: 'package', title: '100 genuine products' }),
  line('plovista-ship-within-days', {
    leftIcon: 'truck',
    title: `${translate('Estimated Delivery Date')}: ${deliveryDate(workingDays)}`,
    subTitle: translate('free shipping on all orders over sar 350 00'),
  }),
];

/** What another retailer wants of the pages of products: sizes by country, and when a product arrives. */
export function kestrovaPlugin(projectId: string): PluginRecord<`kestrova-${string}`> {
  return {
    id: `kestrova-${projectId}`,
    name: `Kestrova-${projectId}`,
    activate(entry) {
      const { show_delivery_date_in_pdp: isShown, delivery_within_working_days_count: days } =
        entry?.settings ?? {};
      addFilter('product-detail-page-variation-title', 'product-variationtitle', withCountries);
      addFilter('inapp-page-data-response', 'recently-viewed-plugin-sub', (page, { pageId }) =>
        isShown && pageId === 'productDetail'
          ? insertBlocks(page, promises(Number.parseFloat(String(days))), {
              after: 'slot-before-description',
              at: 0,
            })
          : page,
      );
    },
  };
}
