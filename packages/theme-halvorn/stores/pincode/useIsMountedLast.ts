import { createValue } from '@plovista/core/state/createValue';
import { useEffect, useState } from 'react';

const sheets = createValue<object[]>([]);

/** Several pages hold the sheet. Only the one that came last may show it. */
export function useIsMountedLast(): boolean {
  const [sheet] = useState(() => ({}));
  useEffect(() => {
    sheets.set((mounted) => [...mounted, sheet]);
    return () => sheets.set((mounted) => mounted.filter((other) => other !== sheet));
  }, [sheet]);
  return sheets.useValue().at(-1) === sheet;
}
