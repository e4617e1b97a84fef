import { wordsOf } from './query';
import type { Product } from './records';

/** How many letters have to be put in, left out, changed or swapped with their neighbours to make one word the other. */
function editsBetween(one: string, other: string): number {
  let before: number[] = [];
  let row = Array.from({ length: other.length + 1 }, (_, index) => index);
  for (let i = 1; i <= one.length; i += 1) {
    const next = [i];
    for (let j = 1; j <= other.length; j += 1) {
      const isSame = one[i - 1] === other[j - 1];
      const isSwapped = i > 1 && j > 1 && one[i - 1] === other[j - 2] && one[i - 2] === other[j - 1];
      const at = (cells: number[], index: number) => cells[index] ?? Number.POSITIVE_INFINITY;
      next[j] = Math.min(
        at(next, j - 1) + 1,
        at(row, j) + 1,
        at(row, j - 1) + (isSame ? 0 : 1),
        isSwapped ? at(before, j - 2) + 1 : Number.POSITIVE_INFINITY,
      );
    }
    before = row;
    row = next;
  }
  return row[other.length] ?? 0;
}

/** Short words differ by a letter anyway. */
const allowed = ({ length }: string) => (length < 4 ? 0 : length < 8 ? 1 : 2);

/** A search as its words are spelt in what the shop calls its products. Words that it does not come near stay. */
export function spelled(products: readonly Product[], query: string): string {
  const typed = wordsOf(query);
  // Who names a field has not typed it in a hurry.
  if (query.includes(':') || !typed.some((word) => allowed(word))) return query;
  const names = products.flatMap(({ title, productType, tags }) => [title, productType, ...tags]);
  const known = [...new Set(names.flatMap(wordsOf))];
  const correct = (word: string) => {
    const stem = word.replace(/s$/, '');
    if (known.some((own) => own.startsWith(stem))) return word;
    const near = known
      .map((own) => ({ own, edits: editsBetween(word, own) }))
      .filter(({ edits }) => edits <= allowed(word))
      .sort((a, b) => a.edits - b.edits);
    return near[0]?.own ?? word;
  };
  const words = typed.map(correct);
  return words.join() === typed.join() ? query : words.join(' ');
}
