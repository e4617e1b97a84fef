import { useState } from 'react';
import { sameData } from '../dataSources/values';

/** The same value for as long as those that come hold the same data. */
export function useSteady<T>(value: T): T {
  const [steady, setSteady] = useState(value);
  if (sameData(steady, value)) return steady;
  setSteady(value);
  return value;
}
