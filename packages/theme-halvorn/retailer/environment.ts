import { getProjectId } from '@plovista/core/config/project';
import { serviceUrl } from '@plovista/platform/endpoints';
import { shop } from '@plovista/platform/shop';

/** The project on which changes are tried before shoppers get them. It has a backend and a web store of its own. */
export const isStaging = (): boolean => getProjectId() === shop.staging.projectId;

/** Where the retailer's backend stands and what it wants to be told. Asked for anew at each call. */
export function retailerEnvironment() {
  const { url, token, webOrigin, session } = isStaging() ? shop.staging.retailer : shop.retailer;
  return {
    url: serviceUrl('halvorn', getProjectId()),
    host: new URL(url).host,
    requestToken: token,
    webOrigin,
    session,
  };
}
export type RetailerBackendEnvironment = ReturnType<typeof retailerEnvironment>;
