export type EventParams = Record<string, unknown>;

/** The service takes the products or promotions of an event only as a list. */
export const withItemList = ({ items, ...params }: EventParams): EventParams =>
  items === undefined || items === null
    ? params
    : { ...params, items: Array.isArray(items) ? items : [items] };
