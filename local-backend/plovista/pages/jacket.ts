import { palette } from '../../pictures/palette';
import {
  banner,
  block,
  button,
  note,
  openPage,
  overline,
  panel,
  paragraph,
  screen,
  space,
  subtitle,
  title,
} from '../build';
import type { Page } from '../page';

const steps = [
  { step: '1', name: 'Chalk', text: 'Each front is drawn twice, once for the cloth and once for you.' },
  { step: '2', name: 'Canvas', text: 'Horsehair and linen go under the chest, so that it keeps its shape.' },
  { step: '3', name: 'Baste', text: 'White cotton holds everything together for the first fitting.' },
  { step: '4', name: 'Press', text: 'The last hour is steam, a wooden block and patience.' },
];

export const jacket: Page = ({ picture }) => ({
  title: 'Sixty-two pieces',
  attributes: screen,
  blocks: [
    banner(picture('tools'), 'Shears, chalk and the draft of a jacket'),
    panel(
      { paddingTop: 28, paddingBottom: 6 },
      overline('FROM THE WORKROOM'),
      title('Sixty-two pieces make one jacket'),
      paragraph(
        'Mr Varga has cut for us since the shop had one window. He works standing, talks little, and can tell from the way you take off your coat which shoulder you carry your bag on.',
      ),
      paragraph(
        '“A jacket should sit where you put it,” he says. “If you keep pulling at it, I have made a mistake.” So there are two fittings, and sometimes a third.',
      ),
    ),
    block('repeat-item', { data: steps, itemStyle: { paddingTop: 4, paddingBottom: 12 } }, [
      overline('STEP {{blockItem.step}}', { paddingTop: 12 }),
      subtitle('{{blockItem.name}}', { paddingTop: 0 }),
      paragraph('{{blockItem.text}}', { paddingBottom: 0 }),
    ]),
    space(16),
    banner(picture('atelier', { width: 1200, height: 1000 }), 'The jacket before its last fitting'),
    panel(
      { bgColor: palette.ink, paddingTop: 28, paddingBottom: 32 },
      title('Choose your cloth first', { color: palette.paper }),
      note('Everything else follows from it.', { color: palette.mist }),
      button('To the cloth room', openPage('cloth', 'Our cloth'), {
        bgColor: palette.paper,
        color: palette.ink,
      }),
    ),
  ],
});
