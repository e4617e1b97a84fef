import { valueAt } from '@plovista/core/dataSources/values';
import type { ImageSourcePropType } from 'react-native';

/** What stands at the path in an entry; tabs without a name are counted. */
export function tabLabel(item: unknown, path: string | undefined, index: number): string {
  const label = path ? valueAt(item, path) : undefined;
  return typeof label === 'string' || typeof label === 'number'
    ? String(label) || counted(index)
    : counted(index);
}

const counted = (index: number) => `Tab ${index + 1}`;

/** The address of a tab's icon, or the image itself. */
export const tabIcon = (item: unknown, side: 'leftIcon' | 'rightIcon') =>
  valueAt(item, `attributes.${side}.url`) as string | ImageSourcePropType | undefined;
