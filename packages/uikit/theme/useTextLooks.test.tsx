import { renderBlock } from '@plovista/app/testing/page';
import type { BlockView } from '@plovista/core/types';
import { styles } from '@plovista/ui/base/theme/styles';
import { TextList as NewerTextList } from '@plovista/ui/rows/TextList';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { screen } from '@testing-library/react-native';
import type { TextStyle } from 'react-native';
import { BlockCard } from '../components/cards/BlockCard';
import { Card } from '../components/cards/Card';
import { Accordion } from '../components/lists/Accordion';
import { KitMenuItem } from '../components/menu/KitMenuItem';
import { ActionBar } from '../components/rows/ActionBar';
import { TextList } from '../components/rows/TextList';

const { fonts, color } = styles;

test.each<[string, BlockView, object, TextStyle]>([
  ['a row', ActionBar, { title: 'Linen' }, { ...fonts.actionTitle, color: color.dark }],
  ['a row that is busy', ActionBar, { title: 'Linen', loading: true }, { color: color.grey }],
  ['a row of its own colour', ActionBar, { title: 'Linen', fontColor: 'teal' }, { color: 'teal' }],
  ['an entry of a menu', KitMenuItem, { title: 'Linen' }, fonts.bodyParagraphRegular],
  ['a section', BlockCard, { title: 'Linen' }, fonts.actionTitle],
  ['the facts of a card', Card, { meta: [{ title: 'Linen' }] }, { ...fonts.highlighter2, color: color.grey }],
  ['a title among filters', Accordion, { title: 'Linen', data: 'x', filter: true }, { fontSize: 17 }],
  ['a line', TextList, { text: 'Linen' }, { ...fonts.bodyParagraph, color: color.dark }],
  ['a line of the newer kit', NewerTextList, { text: 'Linen' }, { fontSize: 14, color: '#000000' }],
])('%s has the look of its kit', (_, View, attributes, look) => {
  renderBlock(View, { attributes, wrapper: KitTheme });
  expect(screen.getByText('Linen')).toHaveStyle(look);
});
