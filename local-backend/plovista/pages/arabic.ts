/*
 * Lays out a sample page in Arabic, with a banner, a short text, three tiles and a link to the
 * visiting page, then two buttons that set the app's language. The tiles get no action, so they
 * serve as pictures with a caption.
 */
import { palette } from '../../pictures/palette';
import {
  banner,
  block,
  button,
  link,
  openPage,
  overline,
  panel,
  paragraph,
  screen,
  space,
  tile,
  title,
} from '../build';
import type { Page } from '../page';

/**
 * Makes the action of both buttons, which differ in the language code alone: 'ar' or 'en'.
 */
const switchTo = (language: string) => ({ action: 'SET_LANGUAGE', params: { language } });

/** A page in a language that runs from right to left. */
export const arabic: Page = ({ picture }) => ({
  title: 'هالفورن',
  attributes: screen,
  blocks: [
    banner(picture('shopfront', { width: 1200, height: 900 }), 'واجهة المتجر في المساء'),
    panel(
      { paddingTop: 28 },
      overline('دار الخياطة'),
      title('ملابس تدوم سنوات، لا مواسم'),
      paragraph('نقصّ كل سترة مرتين: مرة للقماش، ومرة لمن سيرتديها. اختر القماش أولًا، وسيأتي الباقي وحده.'),
    ),
    block('grid', { itemsPerLine: 3, enableGap: true }, [
      tile(picture('shirt'), 'قمصان', undefined, { text: 'قمصان' }),
      tile(picture('trousers'), 'سراويل', undefined, { text: 'سراويل' }),
      tile(picture('jacket'), 'سترات', undefined, { text: 'سترات' }),
    ]),
    link('زوروا المتجر', openPage('visit', 'المتجر')),
    space(8),
    button('التطبيق بالعربية', switchTo('ar')),
    space(12),
    button('The app in English', switchTo('en'), {
      bgColor: palette.sand,
      color: palette.ink,
    }),
    space(28),
  ],
});
