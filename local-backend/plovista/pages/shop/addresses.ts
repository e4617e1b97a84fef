/*
 * Builds the address book and a page that offers three ready-made addresses in place of a form.
 * The book's data source asks for the customer's addresses with the access token of the user, and
 * the repeat-item block goes through their edges. Within a row the fields are templates on
 * blockItem.node, so one set of links serves whichever address the row shows.
 */
import type { ActionRecord } from '@plovista/core/types';
import { block, link, note, overline, panel, screen, space, subtitle, title } from '../../build';
import type { Page } from '../../page';

/**
 * Names that are read and sent alike: 'city' becomes city: '{{blockItem.node.city}}' in own. The
 * country code is not among them, because it is read from countryCodeV2. A name added here goes
 * along with both actions that send own.
 */
const fields = [
  'firstName',
  'lastName',
  'address1',
  'address2',
  'city',
  'province',
  'country',
  'zip',
  'phone',
];

/** The address that the action stands beside, as the actions of addresses take it. */
const own = {
  ...Object.fromEntries(fields.map((name) => [name, `{{blockItem.node.${name}}}`])),
  id: '{{blockItem.node.id}}',
  countryCode: '{{blockItem.node.countryCodeV2}}',
  provinceCode: '{{blockItem.node.provinceCode}}',
};

/**
 * The actions passed in here hold templates of the row's address, and ___excludeParsing goes with
 * them. The links of save carry plain values and do without it.
 */
const change = (words: string, plovistaAction: ActionRecord) =>
  link(words, plovistaAction, { paddingTop: 6, paddingBottom: 8, ___excludeParsing: [] });

/** The customer's address book. */
export const addressBook: Page = () => ({
  title: 'Your addresses',
  attributes: screen,
  dataSource: {
    source: 'shopify',
    dependencies: { appStorageState: ['user'] },
    attributes: {
      methodName: 'customerAddressList',
      params: { accessToken: '{{appStorageState.user.accessToken}}' },
      mapping: { items: 'data.data.customer' },
      reloadOnFocus: true,
    },
  },
  blocks: [
    panel({ paddingTop: 28 }, overline('YOUR ADDRESSES'), title('Where shall we send it?')),
    block('repeat-item', { data: '{{blockData.addresses.edges}}' }, [
      subtitle('{{blockItem.node.address1}}'),
      note('{{blockItem.node.address2}} {{blockItem.node.city}} {{blockItem.node.zip}}'),
      change('Send it here', {
        action: 'SET_SHIPPING_ADDRESS_V2',
        params: { address: own, skipSettingBlockData: true },
      }),
      change('It is on the second floor', {
        action: 'UPDATE_ADDRESS_V2',
        params: { address: { ...own, address2: 'Second floor' }, setDefault: true },
      }),
      change('Delete it', { action: 'DELETE_ADDRESS', params: { id: own.id } }),
    ]),
    space(12),
    link('Another address', { action: 'OPEN_SHIPPING_ADDRESS_CREATE' }),
    space(24),
  ],
});

/** What Mira would type into the form. */
const mira = {
  email: 'mira@halvorn.example',
  firstName: 'Mira',
  lastName: 'Shah',
  address1: '8 Thread Lane',
  city: 'Pune',
  province: 'Maharashtra',
  country: 'India',
  zip: '411001',
  phone: '+919000000011',
};

/**
 * Passes the address on as given, so the three calls can differ on purpose: a full one, one whose
 * country alone is changed, and one with just an e-mail address. The spread makes a new object,
 * and mira itself stays as it is.
 */
const save = (words: string, address: object) =>
  link(words, { action: 'SET_GUEST_ADDRESS_V2', params: { address } });

/** Stands where the form will, for guests and customers alike. */
export const newAddress: Page = () => ({
  title: 'A new address',
  attributes: screen,
  blocks: [
    panel({ paddingTop: 28 }, overline('A NEW ADDRESS'), title('Where does Mira live?')),
    save('At 8 Thread Lane in Pune', mira),
    save('In Atlantis', { ...mira, country: 'Atlantis' }),
    save('She has not said', { email: mira.email }),
    space(24),
  ],
});
