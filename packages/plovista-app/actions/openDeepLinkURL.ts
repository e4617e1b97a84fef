import type { ActionRecord } from '@plovista/core/types';
import { handleAction } from './handleAction';

/** Turns the address that an action carries into the action it stands for, and runs that. */
export const openDeepLinkURL = ({ url, params }: ActionRecord) =>
  handleAction({ action: 'HANDLE_DEEPLINK_URL', params: { url: params?.url ?? url } });
