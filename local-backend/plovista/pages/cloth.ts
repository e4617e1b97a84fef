/*
 * Lays out a page about cloths: a banner and an introduction, then a list with a picture, a name
 * and a text for a cloth.
 */
import { banner, block, overline, panel, paragraph, screen, subtitle, title } from '../build';
import type { Page } from '../page';

/**
 * The source is repeatable, so the row's children are a pattern for one item of the list. In them
 * `blockItem` is that item, whose `image`, `meta`, `name` and `text` they read.
 */
const listOfCloths = {
  source: 'demo-cloths',
  repeatable: 'Yes',
  repeatItem: 'DataSource',
  attributes: { mapping: 'root' },
};

export const cloth: Page = ({ picture }) => ({
  title: 'Our cloth',
  attributes: screen,
  blocks: [
    banner(picture('swatches'), 'A fan of cloths'),
    panel(
      { paddingTop: 28, paddingBottom: 4 },
      overline('THE CLOTH ROOM'),
      title('Feel it before you choose it'),
      paragraph(
        'Every bolt on our shelf has a card with its mill, its weight and one honest sentence. Ask for a cutting: we post it the same day.',
      ),
    ),
    block(
      'row',
      {
        dataSource: listOfCloths,
        direction: 'column',
        alignment: 'stretch',
        bgColor: 'transparent',
        paddingBottom: 20,
      },
      [
        block('banner', { image: '{{blockItem.image}}', thumbnail_meta: '{{blockItem.meta}}' }),
        subtitle('{{blockItem.name}}'),
        paragraph('{{blockItem.text}}'),
      ],
    ),
  ],
});
