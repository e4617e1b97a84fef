/** What a search can look into: words anywhere, or the value of one field. */
export interface Searchable {
  text: string;
  fields: Record<string, string | number | boolean | readonly string[] | undefined>;
}

/**
 * Parsing a query yields one such function, which can then be run on many subjects.
 */
type Test = (subject: Searchable) => boolean;

const anything: Test = () => true;

/**
 * Splitting accents off and dropping them makes "Café" equal to "cafe". Hyphens, slashes and
 * underscores stay inside a word, so "T-Shirts" is one word.
 */
export const wordsOf = (text: string) =>
  text
    .toLowerCase()
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .match(/[\p{L}\p{N}/_-]+/gu) ?? [];

/** "shirts" finds the shirt, "shir" does too. */
const finds = (wanted: string) => {
  // Words of up to three letters keep their final s, since the stem would be too short to mean
  // much.
  const stem = wanted.length > 3 ? wanted.replace(/s$/, '') : wanted;
  return (word: string) => word.startsWith(stem);
};

/**
 * Every word of the query must begin some word of the text, in any order.
 */
function hasWords(query: string): Test {
  const wanted = wordsOf(query).map(finds);
  return ({ text }) => {
    const words = wordsOf(text);
    return wanted.every((find) => words.some(find));
  };
}

function hasValue(field: string, comparison: string, value: string): Test {
  const wanted = value.toLowerCase();
  const number = Number(value);
  return ({ fields }) => {
    const own = fields[field];
    // A field that the subject lacks fails every comparison, even with the star.
    if (own === undefined) return false;
    // For a list such as tags, one equal item is enough, and the comparison sign plays no part.
    if (typeof own === 'object') return own.some((item) => item.toLowerCase() === wanted);
    if (!comparison) return wanted === '*' || String(own).toLowerCase() === wanted;
    // Numbers are compared as numbers, everything else as text, which suits dates written year
    // first.
    const difference = typeof own === 'number' ? own - number : String(own).localeCompare(value);
    return comparison.includes('=') && difference === 0
      ? true
      : comparison[0] === '<'
        ? difference < 0
        : difference > 0;
  };
}

/**
 * The API's search syntax: words, `field:value` with comparisons, quotes, AND, OR, NOT, a leading minus and brackets.
 * Text that does not follow it is searched for as it stands.
 */
export function parseQuery(query: string): Test {
  // Quoted text stays in one token with its field: title:"linen shirt" -wool gives two tokens.
  const tokens = [...query.matchAll(/\(|\)|-?(?:[a-z_.]+:[<>]?=?)?(?:"[^"]*"|'[^']*'|[^\s()]+)/gi)].map(
    ([token]) => token,
  );
  let position = 0;

  // Reads one term and moves the shared position past it; the three functions below rely on that
  // to take turns.
  const single = (): Test => {
    const token = tokens[position++] ?? '';
    if (token === 'NOT') {
      const denied = single();
      return (subject) => !denied(subject);
    }
    if (token === '(') {
      const inner = either();
      // Steps over the closing bracket, at which either has stopped.
      position += 1;
      return inner;
    }
    if (/^-./.test(token)) {
      // Puts the token back without its minus and reads it again, so that a field or quotes after
      // it work as usual.
      tokens[--position] = token.slice(1);
      const denied = single();
      return (subject) => !denied(subject);
    }
    const [, field, comparison = '', value = ''] = /^([a-z_.]+):([<>]?=?)(.*)$/is.exec(token) ?? [];
    const bare = (text: string) => text.replace(/^(["'])(.*)\1$/s, '$2');
    if (!field) return hasWords(bare(token));
    // A field ending in _not is the plain test reversed, so tag_not:Winter also passes subjects
    // without any tags.
    const has = hasValue(field.replace(/_not$/, ''), comparison, bare(value));
    return field.endsWith('_not') ? (subject) => !has(subject) : has;
  };

  const all = (): Test => {
    const tests: Test[] = [];
    // Stops at OR, which makes neighbouring words bind tighter: wool OR linen shirt means wool, or
    // both linen and shirt.
    while (position < tokens.length && tokens[position] !== ')' && tokens[position] !== 'OR') {
      if (tokens[position] === 'AND') position += 1;
      else tests.push(single());
    }
    // Nothing to test means that everything passes, as with an empty query.
    return tests.length ? (subject) => tests.every((test) => test(subject)) : anything;
  };

  const either = (): Test => {
    const tests = [all()];
    while (tokens[position] === 'OR') {
      position += 1;
      tests.push(all());
    }
    return (subject) => tests.some((test) => test(subject));
  };

  return either();
}
