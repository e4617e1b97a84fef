/*
 * Checks the look of buttons as plain data, without rendering, against the real tokens of the
 * theme.
 */
import { styles } from '../theme/styles';
import { type ButtonLookProps, buttonLook } from './buttonLook';

const { color, spacing } = styles;
const clear = 'transparent';

// Each row holds a name, the props, the expected parts of box and label, and the spinner's colour.
// 'constructor' is a name that plain objects inherit, so it shows that a status must be an entry
// of the palette itself. The last two rows differ in `fontColor`: without it the label keeps its
// font size and just the spinner turns red; with it the size becomes 30.
test.each<[string, ButtonLookProps, box: object, label: object, spinner: string]>([
  ['plain', {}, { backgroundColor: color.primary, padding: 16 }, { color: '#FFFFFF' }, '#FFFFFF'],
  [
    'a status',
    { status: 'success' },
    { backgroundColor: '#2FA478', borderColor: '#2FA478' },
    { color: '#FFFFFF' },
    '#FFFFFF',
  ],
  ['an unknown status', { status: 'constructor' }, { backgroundColor: color.primary }, {}, '#FFFFFF'],
  [
    'outline',
    { status: 'success', outline: true },
    { backgroundColor: clear, borderColor: '#2FA478' },
    { color: '#2FA478' },
    '#2FA478',
  ],
  [
    'small outline',
    { status: 'success', outline: true, small: true },
    { backgroundColor: clear, borderColor: '#2FA478', padding: spacing.small },
    { color: '#2FA478', fontSize: styles.fonts.smallButtonText.fontSize },
    '#2FA478',
  ],
  [
    'small, with no border',
    { status: 'danger', small: true },
    { backgroundColor: color.danger, borderColor: clear },
    {},
    '#FFFFFF',
  ],
  [
    'small white outline',
    { status: 'white', outline: true, small: true },
    { backgroundColor: clear, borderColor: '#FFFFFF' },
    { color: color.dark },
    color.demiDark,
  ],
  [
    'a link',
    { status: 'primary', link: true },
    { backgroundColor: clear, padding: 0, borderWidth: 0 },
    { color: color.primary, textDecorationLine: 'underline' },
    color.primary,
  ],
  ['disabled', { disabled: true }, {}, { opacity: 0.6 }, '#FFFFFF'],
  [
    'own text without a font colour',
    { __plovistaCustomStyles: { text: { color: 'red', fontSize: 30 } } },
    {},
    { color: '#FFFFFF', fontSize: styles.fonts.buttonText.fontSize },
    'red',
  ],
  [
    'own text beside a font colour',
    { fontColor: 'blue', __plovistaCustomStyles: { text: { fontSize: 30 } } },
    {},
    { color: 'blue', fontSize: 30 },
    '#FFFFFF',
  ],
])('%s', (_, props, box, label, spinnerColor) => {
  // Compares just the properties that a row names, so {} asks nothing of a box or label. A new
  // rule can therefore change other properties without failing here.
  expect(buttonLook(styles, props)).toMatchObject({ box, label, spinnerColor });
});
