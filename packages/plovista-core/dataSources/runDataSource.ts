import { remoteAppConfig } from '../config/appConfig';
import { applyFilters } from '../hooks/bus';
import { logError } from '../log/developerLog';
import { dataSourceClassesHook, dataSourceConfig } from '../registries/dataSources';
import type { Registry } from '../registries/registry';
import { isFromStranger } from '../template/outside';
import type {
  DataSourceConfig,
  DataSourceInstance,
  DataSourceRecord,
  ParamsRules,
  RunDataSource,
  UnknownRecord,
} from '../types';
import { mapResult } from './mapResult';
import { checkParams } from './paramsRules';
import { VariablesDataSource } from './VariablesDataSource';

interface SourceAddress {
  appId?: string;
  sourceId: string;
}

type DataSourceHandler = (
  address: SourceAddress,
) => DataSourceConfig | undefined | Promise<DataSourceConfig | undefined>;

declare module '../hooks/points' {
  interface Filters {
    'plovista-data-source-config-handler': (handler: DataSourceHandler) => DataSourceHandler;
  }
}

const entry = <T>(entries: Registry<T> | undefined, key: string): T | undefined =>
  entries && Object.hasOwn(entries, key) ? entries[key] : undefined;

/** What a source id stands for. The remote configuration comes before what the app's packages registered. */
export const dataSourceHandler = ({ sourceId }: SourceAddress): DataSourceConfig | undefined =>
  entry(remoteAppConfig?.datasources, sourceId) ?? entry(dataSourceConfig.getAllDataSources(), sourceId);

/** Plug-ins may put another lookup in the place of `dataSourceHandler`. */
async function findConfig(address: SourceAddress): Promise<DataSourceConfig | undefined> {
  try {
    const handler = applyFilters('plovista-data-source-config-handler', dataSourceHandler);
    return await handler(address);
  } catch (error) {
    logError(error);
    return undefined;
  }
}

async function createInstance({ appId, sourceId }: SourceAddress): Promise<DataSourceInstance> {
  const classes = applyFilters(dataSourceClassesHook, { VariablesDataSource });
  const config = await findConfig({ appId, sourceId });
  const isVariables = sourceId === 'variables';
  if (!config && !isVariables) throw new Error(`DataSource config is not found source:-${sourceId}`);
  const className = isVariables ? 'VariablesDataSource' : String(config?.source ?? config?.sourceId);
  const Class = entry(classes, className);
  if (!Class) throw new Error(`${className} class not found`);
  return new Class(config?.config ?? {});
}

/** Page descriptions name the method, so only what the class itself brings can be called. */
function callMethod(instance: DataSourceInstance, name: string, params: unknown, context: UnknownRecord) {
  const method: unknown = name in Object.prototype ? undefined : Reflect.get(instance, name);
  if (typeof method !== 'function') throw new Error(`The data source has no method ${name}`);
  return method.call(instance, params, context) as unknown;
}

type Run = Parameters<RunDataSource>[0];
type CallAttributes = NonNullable<Parameters<RunDataSource>[1]>;

async function run(
  { dataSource, appId = '', page, filterParams }: Run,
  { methodName, params }: CallAttributes,
  context: UnknownRecord,
  prevRawResponse: unknown,
  refusesFailures = false,
): Promise<[result: unknown, rawResult: unknown]> {
  if (!dataSource) throw new Error('DataSource is empty');
  const instance = await createInstance({ appId, sourceId: dataSource.source ?? '' });
  const name = methodName || 'getData';
  if (instance.ownMethods?.has(name) && isFromStranger(dataSource)) {
    throw new Error(`Only the shop's own pages may ask for ${name}`);
  }
  const answer = callMethod(instance, name, params, {
    ...context,
    runDataSource,
    prevRawResponse,
    page,
    filterParams,
  });
  const isSync = instance.type === 'sync' || instance.isAsync === false;
  const raw = isSync ? answer : await answer;
  const failure = refusesFailures && instance.failureIn?.(raw);
  if (failure) throw failure;

  const { mapping, transformKey } = dataSource.attributes ?? {};
  const mapped = mapResult(mapping, raw);
  return [transformKey ? await applyFilters(`response-tranform-${transformKey}`, mapped) : mapped, raw];
}

/**
 * Runs the named method of a data source, with a new instance of its class each time. Every failure reaches the
 * caller.
 */
export const runDataSource: RunDataSource = async (
  request,
  attributes = {},
  context = {},
  prevRawResponse,
) => {
  const { dataSource } = request;
  const rules = dataSource?.paramsValidations ?? dataSource?.attributes?.paramsValidations;
  checkParams(rules as ParamsRules | undefined, attributes.params);
  return run(request, attributes, context, prevRawResponse);
};

export interface DataSourceQuery extends Run {
  dataSource?: DataSourceRecord;
  attributes?: CallAttributes;
  stateVars?: UnknownRecord;
  prevRawResponse?: unknown;
}

/**
 * The same run for the query cache: one record, and only the record's own rules for parameters. An answer that holds
 * nothing but errors fails, or a list would be kept as an empty one.
 */
export async function runDataSourceV2(query: DataSourceQuery): ReturnType<RunDataSource> {
  const { attributes = {}, stateVars = {}, prevRawResponse } = query;
  checkParams(query.dataSource?.paramsValidations, attributes.params);
  return run(query, attributes, stateVars, prevRawResponse, true);
}
