import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import { findEmptyFields, getProductProperties } from '../../customiser/properties';
import { showData } from '../../showData';
import { type Garment, isReadyToWear } from '../../sizes/garment';
import { garmentAttributes } from '../actions/buildLineAttributes';
import { attributeOf, measuresKey, renewAttributes, sizeKey } from '../rules/lineAttributes';

/** What the line says of a garment's fit once its design has changed. Measures make it a custom one. */
function fitAttributes(own: AttributeInput[], isMeasured: boolean, productType: string): AttributeInput[] {
  const key = sizeKey(productType);
  const size = attributeOf(own, key) ?? attributeOf(own, '_Standard Size?');
  const isCustom = isMeasured || attributeOf(own, 'type')?.toLowerCase() === 'custom';
  return [
    ...(size ? [{ key, value: size }] : []),
    { key: '_abc', value: String(Date.now() + Math.random()) },
    { key: 'type', value: isCustom ? 'custom' : 'standard' },
  ];
}

/**
 * The attributes of a line whose garment was designed anew: what the customiser page has sent, laid over what the line had.
 */
export function buildEditLineAttributes(
  own: AttributeInput[],
  sent: unknown,
  garment: Garment,
): AttributeInput[] {
  const properties = getProductProperties(sent);
  const emptied = findEmptyFields(sent).filter((key) => !(key in properties));
  const kept = own.filter(({ key }) => !emptied.includes(key));
  const isMeasured = Boolean(properties[measuresKey] ?? attributeOf(kept, measuresKey));
  const attributes = renewAttributes(kept, [
    ...garmentAttributes(properties),
    ...(isReadyToWear(garment)
      ? [{ key: 'type', value: 'READY_TO_WEAR' }]
      : fitAttributes(own, isMeasured, garment.productType ?? '')),
  ]);
  showData(' *** DATA APP SENDS *** =', JSON.stringify(attributes));
  return attributes;
}
