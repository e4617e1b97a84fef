/*
 * Tests the way from an HTML string to native views, mostly by rendering the whole view and
 * reading what is on the screen. Two tables call the style reader and the parser directly, because
 * their results are easier to compare as data.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { type DimensionValue, Image } from 'react-native';
import { cssText } from './cssText';
import { HtmlView } from './HtmlView';
import type { Size } from './htmlImageSize';
import { parseHtml } from './parseHtml';
import type { TagStyles } from './tagStyles';

/**
 * Shared by the tests here. The link test compares the whole list of calls, so a press in a test
 * before it would show up there unless the mock were cleared.
 */
const pressed = jest.fn();
const draw = (html: string, tagStyles?: TagStyles) =>
  render(
    <HtmlView
      html={html}
      tagStyles={tagStyles}
      faces={{ regular: 'Regular', bold: 'Bold' }}
      onLinkPress={pressed}
      testID="html"
    />,
  );

// The text of separate views is joined without a gap, hence '3.Cut4.Sew': the markers count from
// `start`, 3 + 0 and 3 + 1.
test.each([
  ['nothing', '', ''],
  ['no scripts', 'Warm<script>alert(1)</script><style>p{}</style><noscript>On</noscript>', 'Warm'],
  ['broken tags', '<p>Soft <b>wool</i>', 'Soft wool'],
  ['blanks as a browser does', '<p>\n  Soft\n  <b> wool </b>  </p>', 'Soft wool'],
  ['a list with numbers', '<ol start="3"><li>Cut</li><li>Sew</li></ol>', '3.Cut4.Sew'],
  ['a list in a list', '<ul><li>Wool<ul><li>Merino</li></ul></li></ul>', '•Wool•Merino'],
  ['character codes', 'Fish &amp; chips&nbsp;&eacute;', 'Fish & chips é'],
])('shows %s', (_, html, text) => {
  draw(html);
  expect(screen.getByTestId('html')).toHaveTextContent(text);
});

// Each nested block adds views and recursive renders, so 5000 levels must be cut off before they
// are drawn, while the paragraph beside them stays.
test('what is nested without end is shown down to a depth that phones can draw', () => {
  draw(`<p>Soft wool</p>${'<div>'.repeat(5000)}Too deep`);
  expect(screen.getByTestId('html')).toHaveTextContent('Soft wool');
});

// Pictures and frames draw nothing unless their address is one of http or https; a frame with
// `srcdoc` has no address at all. Other tags would get at least an empty view, so `object` and
// `embed` have to be gone after parsing.
test.each([
  '<img src="javascript:alert(1)">',
  '<img src="file:///etc/passwd" onerror="alert(1)">',
  '<iframe src="data:text/html,<script>alert(1)</script>"></iframe>',
  '<iframe srcdoc="<script>alert(1)</script>"></iframe>',
  '<object data="https://evil.example"></object><embed src="https://evil.example">',
])('%s loads nothing', (html) => {
  draw(html);
  expect(screen.getByTestId('html')).toBeEmptyElement();
});

test('links lead to where they do on the web site of the shop, and nowhere if that is within their page', () => {
  const site = 'https://halvorn.example';
  const links = {
    '/collections/linen': `${site}/collections/linen`,
    'pages/care': `${site}/pages/care`,
    '//mill.example/flax': 'https://mill.example/flax',
    ' https://mill.example/wool': 'https://mill.example/wool',
    'mailto:care@halvorn.example': 'mailto:care@halvorn.example',
    '#care': undefined,
    '': undefined,
  };
  draw(
    Object.keys(links)
      .map((href) => `<p><a href="${href}">Read</a></p>`)
      .join(''),
  );
  // A text without a target gets no link role, so the last two entries are not among the links
  // found here.
  for (const link of screen.getAllByRole('link')) fireEvent.press(link);
  // `flat` turns the argument lists of the calls into one list of addresses, in the order of the
  // page.
  expect(pressed.mock.calls.flat()).toEqual(Object.values(links).filter(Boolean));
});

// An empty result means that each declaration was dropped. The size 2em becomes 28, twice the 14
// with which the view starts.
test.each([
  ['color: teal; font-weight: bold', { color: 'teal', fontWeight: 'bold' }],
  ['position: absolute; margin: -400px; font-family: fantasy; letter-spacing: 9px', {}],
  ['COLOR : #A0522D !important; font-size: 2em', { color: '#A0522D', fontSize: 28 }],
  ['color: var(--brand); font-size: large; background-color: url(https://evil.example)', {}],
  [':;;color', {}],
  ['constructor: x', {}],
])('of the style "%s" counts what a text may look like', (style, look) => {
  expect(cssText(style)).toEqual(look);
});

// The width 750 is halved to 375, and the height follows from 500 to 250. The film loses both its
// sizes, so that the frame falls back to a widescreen shape instead of a strip 2 points high.
test.each([
  ['a large picture', '<img width="750" height="500">', { width: '375', height: '250' }],
  ['a small picture', '<img width="300" height="200">', { width: '300', height: '200' }],
  ['a picture in percent', '<img width="500%">', { width: '500%' }],
  [
    'a film',
    '<iframe width="900" height="2" src="//www.YouTube.com/embed/1">',
    { src: '//www.YouTube.com/embed/1' },
  ],
])('%s fits a page of 375 points', (_, html, attribs) => {
  expect(parseHtml(html, 375)).toMatchObject([{ attribs }]);
  // The match above ignores additional attributes; this line makes sure that none are left over.
  expect(Object.keys(Object(parseHtml(html, 375)[0]).attribs)).toEqual(Object.keys(attribs));
});

const symbol = { width: 24, height: 24 };
const photo = { width: 1200, height: 900 };

// Columns are the attributes, the size of the file, and the expected width and ratio. A height of
// 30 with a file of 1200 by 900 gives 30 × 4 / 3 = 40. In the row with 600 by 300 the style sets
// the width to 40, while the ratio 2 still comes from the attributes.
test.each<[string, Size, DimensionValue, number]>([
  ['', symbol, 24, 1],
  ['', photo, '100%', 4 / 3],
  ['height="12"', symbol, 12, 1],
  ['width="300" height="200"', photo, 300, 1.5],
  ['width="50%"', photo, '50%', 4 / 3],
  ['width="600" height="300" style="max-width: 100%; width: 40px; height: auto"', photo, 40, 2],
  ['style="height: 30px !important"', photo, 40, 4 / 3],
  ['style="width: 900px"', photo, '100%', 4 / 3],
])(
  'a picture with %j and a file of %j is as wide as its page wants it',
  (attributes, file, width, aspectRatio) => {
    // Answers at once, so the size of the file is known by the time `draw` returns and nothing has
    // to be awaited.
    const measure = jest
      .spyOn(Image, 'getSize')
      .mockImplementation((_uri, tell) => tell?.(file.width, file.height));
    draw(`<img src="//shop.example/a.jpg" alt="Wash" ${attributes}>`);
    // Also holds for an empty list, as a picture whose size is settled is never measured.
    expect(measure.mock.calls.every(([uri]) => uri === 'https://shop.example/a.jpg')).toBe(true);
    expect(screen.getByLabelText('Wash')).toHaveStyle({ width, aspectRatio });
  },
);

test('a text moves as a whole or not at all, and keeps as much room as it is given', () => {
  // The first text has a single look, so its shift goes to the paragraph. The second has two, and
  // its shift is dropped. The line height is 30 because 14 × 1.45 gives just 20.
  draw('<div><b>Free</b></div><p>Free for <b>30 days</b></p>', { div: { lineHeight: 30 }, b: { left: 35 } });
  expect(screen.getByText('Free').parent?.parent).toHaveStyle({ left: 35, lineHeight: 30 });
  expect(screen.getByText('Free for 30 days')).not.toHaveStyle({ left: 35 });
  expect(screen.getByText('30 days')).not.toHaveStyle({ left: 35 });
});
