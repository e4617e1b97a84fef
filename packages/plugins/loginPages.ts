/*
 * Builds the records from which login pages are drawn: a page frame, a centred body, a submit
 * button and a whole sign-up form. Values that depend on the shopper are not read here but written
 * as templates over the page's data, so one record serves whatever data the page is opened with.
 * The button's colours, by contrast, are read from the app's settings when the record is built.
 * The form nests these parts, and its submit button carries the name of the action that the caller
 * passes in.
 */
import { appSettings } from '@plovista/core/appSettings';
import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';

/**
 * Called without its object from here on, so it must not rely on `this`.
 */
const { getOption } = appSettings;

const fillScreen = { flex: 1 };
/**
 * Shared by reference between the pages built here; changing it in place would change them all.
 */
const whiteScreen = { ...fillScreen, backgroundColor: '#FFFFFF' };

/** The page's data, for templates that are evaluated before it has any. */
const given = (key: string) => `{{ (blockData || {}).${key} }}`;

/**
 * Adds the "plovista/" prefix, so callers pass the bare name: "phone-input" becomes
 * "plovista/phone-input". Without a clientId the key is still there, as undefined.
 */
export const block = (name: string, attributes: UnknownRecord, clientId?: string): BlockRecord => ({
  name: `plovista/${name}`,
  clientId,
  attributes,
});

/**
 * Attributes are merged one level deep: a caller's `rootContainerStyle` replaces the white one
 * whole, while those it leaves out keep their defaults. `rest` is spread last, so it brings the
 * blocks and can also override `type` and `title`.
 */
export const page = (title: string, { attributes, ...rest }: InAppPageRecord): InAppPageRecord => ({
  type: 'normal',
  title,
  attributes: {
    renderType: 'normal',
    rootContainerStyle: whiteScreen,
    contentContainerStyle: fillScreen,
    ...attributes,
  },
  ...rest,
});

/** The body of a page, in the middle of the screen. */
export const centredBlocks: BlockRecord = block('blocksView', {
  renderType: 'normal',
  rootContainerStyle: fillScreen,
  contentContainerStyle: { ...fillScreen, justifyContent: 'center', paddingHorizontal: 12 },
});

/**
 * The colours are fixed at the time of the call, so a button built before the settings are there
 * keeps what it found then.
 */
export const submitButton = (clientId: string, content: string, action: string): BlockRecord =>
  block(
    'ActionButton',
    {
      content,
      baseSize: true,
      wholeContainerStyle: { backgroundColor: getOption('primary_button_color') },
      fontColor: getOption('primary_button_text_color'),
      __plovistaStylesClassName: 'registerButton',
      contextValues: true,
      plovistaAction: { action },
    },
    clientId,
  );

/**
 * The name serves twice, as the field's own and as the key of its starting value: "email" starts
 * with `{{ (blockData || {}).email }}`. The attributes come last and can replace any of these
 * defaults.
 */
const input = (name: string, label: string, attributes: UnknownRecord): BlockRecord =>
  block('floating-label-input', {
    name,
    label,
    status: 'demiDark',
    defaultValue: given(name),
    ...attributes,
  });

/**
 * Both name fields use it; `input` spreads it into a new object for each.
 */
const nameInput = { leftIcon: 'user', autoCompleteType: 'name' };

/**
 * Asks for what the shop does not know of whoever has logged in by a code. `hidden` names what goes along from the page's
 * data, each with its block's id.
 */
export const signUpPage = (action: string, hidden: Record<string, string>): InAppPageRecord =>
  page('Register Page', {
    attributes: { renderInScroll: true, showLoadingTillData: true },
    blocks: [
      {
        ...centredBlocks,
        innerBlocks: [
          block('remoteImage', {
            name: 'LOGIN_LOGO',
            resizeMode: 'contain',
            style: { width: 150, height: 50, alignSelf: 'center', marginVertical: 18 },
          }),
          ...Object.entries(hidden).map(([name, clientId]) =>
            block('form-input-hidden', { name, value: given(name) }, clientId),
          ),
          input('first_name', 'First name', nameInput),
          input('last_name', 'Last name', nameInput),
          input('email', 'Email', {
            leftIcon: 'mail',
            autoCompleteType: 'email',
            disabled: given('email_disabled'),
            __plovistaStylesClassName: 'inputCustom',
          }),
          block('phone-input', {
            name: 'phone',
            label: 'Phone',
            disabled: given('phone_disabled'),
            defaultValue: given('phone'),
          }),
          submitButton('submit-register', 'Create Account', action),
        ],
      },
    ],
  });
