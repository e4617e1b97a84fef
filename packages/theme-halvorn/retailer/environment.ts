import { getProjectId } from '@plovista/core/config/project';
import { serviceUrl } from '@plovista/platform/endpoints';
import { shop } from '@plovista/platform/shop';

/** The project on which changes are tried before shoppers get them. It has a backend and a web store of its own. */
export const isStaging = (): boolean => getProjectId() === shop.staging.projectId;

function environmentOf(
  { url, token, webOrigin, session }: Pick<typeof shop.retailer, 'url' | 'token' | 'webOrigin' | 'session'>,
  projectId: string,
) {
  return {
    url: serviceUrl('halvorn', projectId),
    host: new URL(url).host,
    requestToken: token,
    webOrigin,
    session,
  };
}

/** Where the retailer's backend stands and what it wants to be told. Asked for anew at each call. */
export const retailerEnvironment = () =>
  environmentOf(isStaging() ? shop.staging.retailer : shop.retailer, getProjectId());

/** The same for what only the backend of the live shop knows. */
export const liveEnvironment = () => environmentOf(shop.retailer, shop.projectId);
export type RetailerBackendEnvironment = ReturnType<typeof retailerEnvironment>;
