/*
 * Builds a page that shows form fields, rows, buttons, a menu and a floating button, most of them
 * in more than one variant. The fields come first inside a padded panel, with a `FormState` block
 * after them in the same example. Constants above the page hold the shared action, the choices and
 * the menu, and a small helper makes the actions that show a message.
 */
import { openPage, panel, row, screen, space } from '../../../build';
import type { Page } from '../../../page';
import { example } from '../../showcase/example';
import { kitBlock } from './kitBlock';

/**
 * Named exactly like the attribute, so that blocks can take it by shorthand. Renaming the constant
 * would rename the attribute in each of those blocks.
 */
const plovistaAction = openPage('jacket');
/**
 * Goes along with `plovistaAction` in the rows and the icon that use the shared action, and holds
 * that attribute's name as text, which a renaming tool may pass over.
 */
const ___excludeParsing = ['plovistaAction'];
const sides = { paddingLeft: 16, paddingRight: 16 };
/**
 * Makes a new action for each call, with the title as its only parameter: `say('Said and done')`
 * gives `{ action: 'SHOW_MESSAGE', params: { title: 'Said and done' } }`.
 */
const say = (title: string) => ({ action: 'SHOW_MESSAGE', params: { title } });

/**
 * Values are the labels in lower case and nothing more, so a space stays: 'New Delhi' has the
 * value 'new delhi'.
 */
const towns = ['Bengaluru', 'Mumbai', 'New Delhi'].map((label) => ({ label, value: label.toLowerCase() }));
/**
 * Each text becomes both label and value of a radio option, so they have to differ from one
 * another. The last is long on purpose of the layout: it shows an option whose label needs more
 * than one line.
 */
const cloths = ['Linen', 'Cotton', 'Wool, which is warmer, but has to be looked after with more care'];

/**
 * Entries of three kinds: a heading, an entry with a badge and two entries below it, and one with
 * a dot whose `nodes` is empty. The actions in here name their kind by `type`, unlike those made
 * by `say`, which use `action`; the two shapes are not to be mixed up when an entry is copied.
 */
const menu = [
  { title: 'Wardrobe', type: 'title' },
  {
    title: 'Shirts',
    badge: true,
    badgeText: 'New',
    nodes: [
      { title: 'Linen', action: { type: 'OPEN_COLLECTION', params: { collectionHandle: 'linen-shirts' } } },
      { title: 'All of them', action: { type: 'OPEN_COLLECTION', params: { value: 'all-shirts' } } },
    ],
  },
  { title: 'Sale', dotIndicator: true, nodes: [] },
];

/** The older kit's fields, as they fill a form, and its small controls. */
export const kitControls: Page = ({ picture }) => ({
  title: 'Fields and controls',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  blocks: [
    example(
      'Fields of a form',
      panel(
        sides,
        kitBlock('FloatingLabelInput', { name: 'name', label: 'Full name', nextFieldName: 'street' }),
        kitBlock('FloatingLabelInput', { name: 'street', label: 'Street and house number' }),
        kitBlock('PhoneInputBlock', { name: 'phone' }),
        kitBlock('Select', { name: 'town', label: 'Town', leftIconName: 'map-pin', selectList: towns }),
        kitBlock('Select', {
          name: 'country',
          label: 'Country',
          setValueIfOnlyOne: true,
          selectList: [{ label: 'India' }],
        }),
        kitBlock('DateTimePicker', { name: 'birthday', label: 'Date of birth' }),
        space(12),
        kitBlock('FormCheckboxInputBlock', { name: 'letters', label: 'Write to me', defaultValue: true }),
        kitBlock('InputBlock', { name: 'elsewhere', label: 'Kept beside the form', leftIcon: 'edit-2' }),
        kitBlock('RadioSelectInput', { options: cloths.map((label) => ({ label, value: label })) }),
      ),
      kitBlock('FormState'),
    ),
    example('Fields and bars that their owner fills', kitBlock('PlainControls')),
    example(
      'Rows',
      kitBlock('PageHead', { title: 'Linen shirts', subTitle: '24 pieces' }),
      kitBlock('ActionBar', { title: 'My orders', leftIcon: 'package', plovistaAction, ___excludeParsing }),
      kitBlock('ActionBar', {
        title: 'A jacket with a name that is longer than any line of a phone',
        subTitle: 'Made to measure',
        featureImg: picture('jacket', { width: 60, height: 60 }).url,
        plovistaAction,
        ___excludeParsing,
      }),
      kitBlock('ActionBar', { title: 'Saving', loading: true, leftIcon: 'save' }),
      kitBlock('TableCell', { title: 'Shipping', subTitle: 'Three to five days', value: 'Free' }),
      kitBlock('TableCell', { title: 'Fabric', value: 'Linen', type: 'stacked', iconName: 'feather' }),
      kitBlock('TableCell', { title: 'Total', value: '₹ 1,24,990.00', type: 'total' }),
      kitBlock('TextList', { text: 'Horn buttons, sewn by hand', iconName: 'check' }),
      kitBlock('Divider', { gap: 8 }),
      kitBlock('Spacer', { height: '12', backgroundColor: '#E9EDF1' }),
    ),
    example(
      'Buttons',
      row(
        { justify: 'space-evenly' },
        kitBlock('LayoutIcon', { iconName: 'shopping-bag', itemCount: 3, plovistaAction, ___excludeParsing }),
        kitBlock('BadgeBlock', { text: 'In stock', status: 'success', iconName: 'check' }),
        kitBlock('BadgeBlock', { text: 'Two\\nlines' }),
      ),
      panel(
        sides,
        kitBlock('AttrButton', {
          content: 'Say it',
          iconName: 'send',
          status: 'dark',
          plovistaAction: say('Said and done'),
        }),
      ),
      space(12),
      kitBlock('Confirm', { title: 'Shall we begin to cut?', plovistaAction: say('Then we begin') }),
    ),
    example('A menu', kitBlock('DrawerMenuList', { items: menu })),
    kitBlock('FloatingButton', {
      label: 'To the top',
      iconName: 'arrow-up',
      visibilityStatus: true,
      plovistaAction: say('It is up there'),
    }),
    space(24),
  ],
});
