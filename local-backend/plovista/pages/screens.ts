/*
 * Builds a page of links for trying out actions one by one, and the small page that its sheet and
 * card open. Nothing is carried out here: each link holds a record with the name of an action and
 * its params, for the app to act on. The fitting page is referred to by its id, not by its
 * function.
 */
import type { ActionRecord } from '@plovista/core/types';
import { button, link, openPage, overline, panel, paragraph, screen, space, subtitle, title } from '../build';
import { clothList } from '../cloths';
import type { Page } from '../page';

/** Opened as a screen, as a sheet and as a card. */
export const fitting: Page = () => ({
  title: 'Your fitting',
  attributes: screen,
  blocks: [
    panel(
      { paddingTop: 40, paddingBottom: 32 },
      title('Thursday at six', { alignment: 'center' }),
      paragraph('Mr Varga will have the kettle on.', { alignment: 'center' }),
      button('I will be there', { action: 'GO_BACK' }),
    ),
  ],
});

/**
 * The two arguments land on different levels: params inside the action's params, more beside
 * action and pageId. The card in the middle becomes { action: 'OPEN_INAPP_PAGE', pageId:
 * 'fitting', params: { isModal: true }, centered: true, closeButton: false }.
 */
const open = (params: object, more: object = {}): ActionRecord => ({
  action: 'OPEN_INAPP_PAGE',
  pageId: 'fitting',
  params: { ...params },
  ...more,
});

/**
 * The desk serves two links: the first entry of its list of cloths is where the swiping starts,
 * and its origin begins the address of the care page. In the link with two actions, GO_BACK is
 * listed before the message, so the list must keep that order for the message to follow the
 * return.
 */
export const screens: Page = (desk) => ({
  title: 'Screens and actions',
  attributes: screen,
  blocks: [
    panel({ paddingTop: 28 }, overline('SCREENS'), title('Where a tap can lead')),
    link('A page on top of this one', openPage('jacket')),
    link('A page in place of this one', { ...openPage('jacket'), params: { replacePage: true } }),
    link('A sheet', open({ isModal: true })),
    link(
      'A card in the middle, without a close button',
      open({ isModal: true }, { centered: true, closeButton: false }),
    ),
    link('A page that depends on who you are', openPage('welcome')),
    link('One cloth at a time', {
      action: 'OPEN_SWIPE_NAVIGATOR',
      pageId: 'cloths',
      params: { cloth: clothList(desk)[0] },
    }),
    subtitle('Web pages'),
    link('An address', {
      action: 'OPEN_WEBVIEW',
      params: { url: `${desk.origin}/plovista/web/care`, title: 'Care' },
    }),
    link('Markup that comes with the page', {
      action: 'OPEN_WEBVIEW',
      params: {
        html: '<h1 style="font:28px Georgia;padding:24px">Hang it up. <em>Tonight.</em></h1>',
        title: 'A reminder',
      },
    }),
    subtitle('Home'),
    link('With tabs', { action: 'DEMO_SET_HOME', params: { type: 'tab' } }),
    link('Without tabs', { action: 'DEMO_SET_HOME', params: { type: 'normal' } }),
    link('Back to it', { action: 'GO_TO_HOME' }),
    subtitle('Other actions'),
    link('Share the shop', {
      action: 'SHARE_ITEM',
      params: { message: 'Look at this jacket', url: 'https://halvorn.example' },
    }),
    link('Copy a voucher', {
      action: 'COPY_TO_CLIPBOARD',
      params: { text: 'FIRST-FITTING' },
      title: 'Voucher copied',
    }),
    link('Say something', { action: 'SHOW_MESSAGE', params: { title: 'The kettle is on' } }),
    link('Two things, one after the other', {
      action: 'MULTIPLE_ACTIONS',
      params: {
        actions: [{ action: 'GO_BACK' }, { action: 'SHOW_MESSAGE', params: { title: 'Back already?' } }],
      },
    }),
    space(24),
  ],
});
