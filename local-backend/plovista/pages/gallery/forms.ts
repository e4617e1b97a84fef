/*
 * Shows form fields in their variants on one page and a complete sign-up form on another. In the
 * form, `nextFieldName` chains the fields by `name`, from first name to last name, e-mail and
 * password, where the chain ends; renaming a field means changing the reference in the one before
 * it. A hidden field adds the agreement to the terms with nothing to fill in, and the button's
 * `REGISTER_USER` action carries no values of its own.
 */
import type { BlockRecord, UnknownRecord } from '@plovista/core/types';
import { block, note, overline, panel, screen, space, title } from '../../build';
import type { Page } from '../../page';
import { example } from '../showcase/example';

/**
 * Keeps the samples off the edges of the screen; the sign-up form sets its own 24 instead.
 */
const sides = { paddingLeft: 16, paddingRight: 16 };
const page = { ...screen, backgroundColor: '#FFFFFF' };
/**
 * Puts a group of samples into one padded panel, so that a group is written as a caption and its
 * blocks.
 */
const shown = (what: string, ...blocks: BlockRecord[]) => example(what, panel(sides, ...blocks));
/**
 * Serves the 'Underlined' samples and the fields that are typed into on the sign-up form.
 */
const field = (attributes: UnknownRecord) => block('floating-label-input', attributes);

/**
 * No two fields of this page share a `name`, even across the groups. Among the samples are states
 * such as a danger status, a field that cannot be edited and a value filled in beforehand.
 */
export const fields: Page = () => ({
  title: 'Fields of forms',
  attributes: page,
  blocks: [
    shown(
      'Boxed',
      block('input', { name: 'name', label: 'Full name', leftIcon: 'user' }),
      block('input', {
        name: 'secret',
        label: 'Password',
        type: 'password',
        caption: 'Eight characters or more',
        captionIcon: 'info',
      }),
      block('input', {
        name: 'mail',
        label: 'E-mail',
        status: 'danger',
        rightIcon: 'mail',
        caption: 'Taken',
      }),
      block('input', { name: 'locked', label: 'Customer number', value: 'H-20417', editable: false }),
    ),
    shown(
      'Underlined',
      field({ name: 'city', label: 'City', defaultValue: 'Mumbai' }),
      field({ name: 'area', label: 'Flat, house number, building, company or apartment' }),
      field({ name: 'state', label: 'State', defaultValue: 'Maharashtra', disabled: true }),
    ),
    shown(
      'Outlined',
      block('form-input', { name: 'first', label: 'First name', leftIcon: 'user' }),
      block('form-input', { name: 'pin', label: 'PIN code', type: 'number', maxLength: '6' }),
      block('form-input', { name: 'fixed', label: 'Country', defaultValue: 'India', editable: true }),
      block('phone-input', { name: 'phone' }),
      block('phone-input', { name: 'old', disabled: true, defaultValue: { formated: '+919820012345' } }),
    ),
    shown(
      'Buttons',
      block('action-button', { content: 'Nothing happens here', baseSize: true }),
      space(12),
      block('action-button', {
        content: 'Say it',
        iconName: 'send',
        status: 'dark',
        plovistaAction: { action: 'SHOW_MESSAGE', params: { title: 'Said and done' } },
      }),
    ),
    space(24),
  ],
});

/** Filled from field to field by the keyboard's return key. */
export const joinForm: Page = () => ({
  title: 'Open an account',
  attributes: page,
  blocks: [
    panel({ paddingTop: 28 }, overline('NICE TO MEET YOU'), title('Four lines, and you are in')),
    panel(
      { paddingLeft: 24, paddingRight: 24 },
      field({ name: 'first_name', label: 'First name', nextFieldName: 'last_name' }),
      field({ name: 'last_name', label: 'Last name', nextFieldName: 'email' }),
      field({ name: 'email', label: 'E-mail', type: 'email-address', nextFieldName: 'password' }),
      field({ name: 'password', label: 'Password', type: 'password' }),
      block('form-input-hidden', { name: 'agree_terms', value: true }),
      space(12),
      block('action-button', {
        content: 'Open my account',
        status: 'dark',
        plovistaAction: { action: 'REGISTER_USER' },
      }),
    ),
    space(12),
    note('With an account you agree to our terms of service.'),
  ],
});
