import { appSettings } from '@plovista/core/appSettings';
import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { styles } from '@plovista/ui/base/theme/styles';

const { getOption } = appSettings;
const { color, spacing } = styles;

export const whiteScreen = {
  rootContainerStyle: { flex: 1, backgroundColor: color.white },
  contentContainerStyle: { flex: 1 },
};

export const logo = (width: number, height: number): BlockRecord => ({
  name: 'plovista/remoteImage',
  attributes: {
    name: 'LOGIN_LOGO',
    resizeMode: 'contain',
    style: { width, height, alignSelf: 'center', marginBottom: spacing.lg },
  },
});

/** The body of a page, whose blocks stand in the middle of the screen. */
export const centred = (attributes: UnknownRecord, ...innerBlocks: BlockRecord[]): BlockRecord => ({
  name: 'plovista/blocksView',
  attributes: {
    rootContainerStyle: { flex: 1, marginHorizontal: spacing.base },
    contentContainerStyle: { flex: 1 },
    flatListContentContainerStyle: { flexGrow: 1, justifyContent: 'center', paddingVertical: spacing.base },
    ...attributes,
  },
  innerBlocks,
});

export const formPage = (title: string, body: BlockRecord, attributes?: UnknownRecord): InAppPageRecord => ({
  title,
  attributes: { ...whiteScreen, ...attributes },
  blocks: [body],
});

/** A field that the page's state keeps under its name, until an action reads it. */
export const input = (name: string, label: string, attributes: UnknownRecord, clientId?: string) => ({
  name: 'plovista/input',
  clientId,
  attributes: { label, name, status: 'demiDark', ...attributes },
});

const boxed = { __plovistaStylesClassName: 'inputCustom' };
export const emailInput = { ...boxed, autoCompleteType: 'email' };
export const passwordInput = { ...boxed, leftIcon: 'key', type: 'password', autoCompleteType: 'password' };

/** What sends a form. */
export const submitButton = (
  clientId: string,
  content: string,
  plovistaAction: UnknownRecord,
  __plovistaStylesClassName: string,
): BlockRecord => ({
  name: 'plovista/ActionButton',
  clientId,
  attributes: {
    content,
    baseSize: true,
    wholeContainerStyle: { backgroundColor: getOption('primary_button_color') },
    fontColor: getOption('primary_button_text_color'),
    __plovistaStylesClassName,
    plovistaAction,
  },
});

/** Leads shoppers who came to the wrong form to the right one. */
export const otherWay = (question: string, button: UnknownRecord): BlockRecord[] => [
  {
    name: 'plovista/text',
    attributes: {
      content: question,
      status: 'grey',
      fontColor: color.demiDark,
      style: { textAlign: 'center', marginVertical: spacing.base },
    },
  },
  {
    name: 'plovista/button',
    attributes: { outline: true, status: 'dark', baseSize: true, fontColor: color.dark, ...button },
  },
];
