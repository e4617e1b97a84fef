import { logError } from '@plovista/core/log/developerLog';
import { http } from '@plovista/platform/http';
import { getWeaveCode } from '../../queries/weaveCode';
import { liveEnvironment } from '../../retailer/environment';
import { weaveHeaders } from '../../retailer/headers';

/**
 * What the retailer's backend answers of a weave. Only the live one knows weaves, whatever the project. Never fails: the
 * error then takes the answer's place.
 */
export async function getWeaveDescription(weaveName?: string): Promise<unknown> {
  const environment = liveEnvironment();
  try {
    const { data } = await http.get(`${environment.url}/api/v1/weave?code=${getWeaveCode(weaveName)}`, {
      headers: weaveHeaders(environment),
    });
    return data;
  } catch (error) {
    logError('A weave could not be looked up', error);
    return error;
  }
}
