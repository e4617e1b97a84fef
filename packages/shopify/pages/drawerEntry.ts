import type { ActionRecord, BlockRecord, UnknownRecord } from '@plovista/core/types';

/** A line below the drawer's menu. */
export const drawerEntry = (
  clientId: string,
  title: string,
  leftIcon: string,
  plovistaAction: ActionRecord,
  attributes: UnknownRecord = {},
): BlockRecord => ({
  name: 'plovista/actionbar',
  clientId,
  attributes: {
    title,
    leftIcon,
    plovistaAction,
    drawerItem: true,
    containerStyle: {
      paddingHorizontal: 16,
      borderRadius: 0,
      borderTopWidth: 1,
      borderTopColor: '#E5E5E5',
    },
    ...attributes,
  },
});
