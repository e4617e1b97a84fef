import type { DataSourceRecord, UnknownRecord } from '../types';
import { valueAt } from './values';

/** Whether a data source may run now. One that does not run by default waits for its test or its state value. */
export function canRun({
  dataSource,
  stateVars,
}: {
  dataSource: DataSourceRecord;
  stateVars: UnknownRecord;
}): boolean {
  const { attributes, runDefault, canRunFn } = dataSource;
  if (runDefault !== false && attributes?.runDefault !== false) return true;
  return Boolean(canRunFn ? canRunFn(stateVars) : valueAt(stateVars, attributes?.runWhen));
}
