/*
 * Lays out sample form fields, two radio items, social logins, blocks handed over as data and a
 * skeleton. The form's parts are separate blocks, tied together only by the names they are given.
 */
import { block, link, openPage, panel, screen, space } from '../../../build';
import type { Page } from '../../../page';
import { example } from '../../showcase/example';
import { kitBlock } from './kitBlock';

/**
 * The inputs get their side margins from a panel with these values; the radio items stand outside
 * that panel.
 */
const sides = { paddingLeft: 16, paddingRight: 16 };
/**
 * Both items share the name 'slot' and differ by `id`, which makes them two answers to one
 * question. The value is the label itself, so rewording 'In the evening' also changes what is
 * chosen.
 */
const slot = (id: string, label: string, additionalText?: string) =>
  kitBlock('KitFormRadioItem', { name: 'slot', id, label, additionalText, value: label });

/** What the older kit has for pages to be built of. */
export const kitBlocks: Page = () => ({
  title: 'Blocks for pages',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  blocks: [
    link('A page of tabs, with the bag', openPage('TabHome')),
    example(
      'A form',
      panel(
        sides,
        kitBlock('KitFormInput', { name: 'name', label: 'Full name', leftIcon: 'user' }),
        kitBlock('KitFormInput', { name: 'mail', label: 'E-mail', status: 'danger', caption: 'Taken' }),
        kitBlock('KitFormInput', { name: 'note', label: 'Without a line around it', noOutline: true }),
      ),
      slot('morning', 'In the morning', 'Before the shop opens'),
      slot('evening', 'In the evening'),
      kitBlock('FormState'),
    ),
    example('Other ways in', kitBlock('KitSocialLoginBlock', { google: true, apple: true, facebook: true })),
    kitBlock('KitSocialLoginBlock', { google: true }),
    example(
      'Blocks that come as data',
      kitBlock('KitJsonView', { jsonUI: [block('list', { text: 'Horn buttons', iconName: 'check' })] }),
    ),
    kitBlock('KitSkeletonDemo'),
    space(24),
  ],
});
