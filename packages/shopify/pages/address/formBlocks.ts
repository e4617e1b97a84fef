import { getDependenciesForBlock } from '@plovista/core/template/dependencies';
import type { BlockRecord, UnknownRecord } from '@plovista/core/types';
import { styles } from '@plovista/ui/base/theme/styles';
import { getShipsToCountries } from '../../data/countries/shipsToCountries';

const { color, spacing } = styles;

/** A block that is drawn anew when state that its attributes name has changed. */
export const block = (name: string, attributes: UnknownRecord, clientId?: string): BlockRecord => ({
  name: `plovista/${name}`,
  clientId,
  attributes,
  dependencies: getDependenciesForBlock(attributes),
});

export const layout = (style: UnknownRecord, ...innerBlocks: BlockRecord[]): BlockRecord => ({
  name: 'plovista/layout',
  attributes: { style },
  innerBlocks,
});

/** The address that the page was opened with, if any. */
const saved = (field: string) => `{{ ((blockItem || {}).node || {}).${field} || "" }}`;
const labelOf = (field: string) => `{{ (pageState.addressLabels || {}).${field} }}`;

const heading = (content: string) =>
  block('text', {
    content,
    status: 'demiDark',
    category: 'actionTitle',
    style: { marginTop: spacing.md, marginBottom: spacing.small },
  });

const select = (name: string, attributes: UnknownRecord) =>
  block('select', {
    name,
    label: labelOf(name),
    status: 'grey',
    setValueIfOnlyOne: true,
    defaultValue: saved(name),
    ...attributes,
  });

const input = (name: string, label: string, attributes: UnknownRecord = {}) =>
  block('floating-label-input', { name, label, status: 'grey', defaultValue: saved(name), ...attributes });

/** The form for an address, which the page's state keeps. */
export const blocks: BlockRecord[] = [
  layout(
    {},
    block('shopify-address-listener', {}),
    layout(
      { padding: spacing.md, borderBottomWidth: 1, borderBottomColor: color.light },
      select('country', { selectListFn: getShipsToCountries }),
      select('province', {
        selectList: '{{ pageState.provinceList }}',
        __display: '{{ !pageState.address_format || pageState.address_format.includes("province") }}',
      }),
      heading('Contact Information'),
      input('email', 'Email Id', { nextFieldName: 'firstName' }),
    ),
  ),
  layout(
    { padding: spacing.md },
    heading('Shipping Address'),
    block('form-input-hidden', { name: 'id', value: saved('id') }, 'address-id'),
    input('firstName', labelOf('firstName'), { nextFieldName: 'lastName' }),
    input('lastName', labelOf('lastName'), { nextFieldName: 'address1' }),
    input('address1', labelOf('address1'), { nextFieldName: 'address2' }),
    input('address2', labelOf('address2'), { nextFieldName: 'city' }),
    input('city', '{{ (pageState.addressLabels || {}).address2 ? "City" : "Town / City" }}', {
      nextFieldName: 'zip',
    }),
    input('zip', 'PIN code', { nextFieldName: 'phone', type: 'number' }),
    input('phone', 'Mobile Number', {
      type: 'number',
      caption: 'In case we need to contact you about your order',
    }),
  ),
];
