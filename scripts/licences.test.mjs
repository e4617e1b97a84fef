import assert from 'node:assert/strict';
import { test } from 'node:test';
import { canBeCarried } from './licences.mjs';

const cases = [
  ['MIT', true],
  ['GPL-2.0-or-later', false],
  ['(BSD-3-Clause OR GPL-2.0)', true],
  ['MIT AND GPL-2.0', false],
  ['GPL-2.0 AND (LGPL-3.0 OR MIT)', false],
  ['OFL-1.1 AND (GPL-2.0 OR MIT)', true],
  ['SEE LICENSE IN LICENSE.txt', false],
  [undefined, false],
];
for (const [licence, expected] of cases) {
  test(`a closed app ${expected ? 'can' : 'can’t'} carry ${licence}`, () =>
    assert.equal(canBeCarried(licence), expected));
}
