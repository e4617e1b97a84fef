import type { ActionDeps } from '@plovista/core/types';

/** Tells the shopper something. Without a text nothing shows. */
export const showMessage = (title: string | undefined, { handleAction }: ActionDeps): Promise<unknown> =>
  handleAction({ action: 'SHOW_MESSAGE', params: { title } });
