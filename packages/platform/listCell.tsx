/** What a list draws around each of its items. On phones its own cells do. */
export const ListCell = undefined;
