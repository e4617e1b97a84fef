/*
 * Builds a page that shows what templates in block attributes can do: read the storage, branch,
 * loop, call helpers, fail, or be left alone. The templates are plain strings here and get their
 * values later.
 */
import { palette } from '../../../pictures/palette';
import { block, button, paragraph, screen, space } from '../../build';
import type { Page } from '../../page';
import { example } from './example';

/**
 * `more` comes last and carries attributes that steer the block itself, such as `__display`.
 */
const result = (text: string, more: object = {}) =>
  block('heading', {
    text,
    fontSize: 18,
    bold: true,
    bgColor: palette.ivory,
    paddingTop: 12,
    paddingBottom: 12,
    paddingLeft: 24,
    paddingRight: 24,
    ...more,
  });

/**
 * The first two examples read the same name, so a change to it shows in both. The loop counts from
 * 0 and adds 1, which gives “1. Chalk”, “2. Baste”, “3. Press”.
 */
export const templates: Page = () => ({
  title: 'Templates',
  attributes: screen,
  blocks: [
    example('From the app storage', result('Hi {{appStorageState.user.firstName}}')),
    button('Change the name', { action: 'DEMO_RENAME' }),
    example(
      'A condition',
      result(
        '<% if (appStorageState.user.firstName === "Asha") { %>Asha has the floor<% } else { %>Waiting for Asha<% } %>',
      ),
    ),
    example(
      'A loop',
      result(
        '<% ["Chalk", "Baste", "Press"].forEach(function (step, index) { %><%= index + 1 %>. <%= step %>  <% }) %>',
      ),
    ),
    example('Helpers', result('{{dayjs("2025-09-01").format("D MMMM")}}, {{base64.decode("SGFsdm9ybg==")}}')),
    example('One that fails leaves its text empty', result('{{nobody.knows.this}}')),
    example('Excluded from templating', result('{{this stays as it is}}', { ___excludeParsing: ['text'] })),
    example('Hidden by its own attribute', result('Nobody sees this', { __display: '0' })),
    paragraph('And the blocks around them stand.', { paddingTop: 16 }),
    space(24),
  ],
});
