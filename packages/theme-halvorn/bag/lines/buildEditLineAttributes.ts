import type { UnknownRecord } from '@plovista/core/types';
import { showData } from '../../showData';
import { garmentAttributes, type HvnLineAttributes } from '../actions/buildLineAttributes';
import { sizeKey } from '../rules/lineAttributes';

/**
 * The attributes of a line whose garment was designed anew: the new design, with the size and the fit that the line had.
 * Nothing without a design.
 */
export function buildEditLineAttributes(
  properties: UnknownRecord | undefined,
  storedSize: string | undefined,
  storedType: string | undefined,
  productType: string,
  isReadyToWear: boolean,
): HvnLineAttributes {
  if (!properties) return [];
  const type = storedType?.toLowerCase() === 'custom' ? 'custom' : 'standard';
  const size = [
    ...(storedSize ? [{ key: sizeKey(productType), value: storedSize }] : []),
    { key: '_abc', value: String(Date.now() + Math.random()) },
    { key: 'type', value: type },
  ];
  const attributes = [
    ...garmentAttributes(properties),
    ...(isReadyToWear ? [{ key: 'type', value: 'READY_TO_WEAR' }] : size),
  ];
  showData(' *** DATA APP SENDS *** =', JSON.stringify(attributes));
  return attributes;
}
