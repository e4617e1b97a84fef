import { getOperationAST, getVariableValues, parse, validate } from 'graphql';
import memoize from 'lodash/memoize';
import uniq from 'lodash/uniq';
import { versions } from '../../../local-backend/shopify/schema';

/** Tests send the same documents again and again, and checking one takes longer than all the rest. */
const check = memoize((text: string) => {
  const document = parse(text);
  const operation = getOperationAST(document);
  const problems = versions
    .flatMap((version) => validate(version, document))
    .map(({ message }) => message)
    .filter((message) => operation || !/is never used|is not defined by operation/.test(message));
  return { operation, problems: uniq(problems) };
});

/**
 * What the API would refuse about a document in one of its versions, as messages; none when it is sound. With `variables`,
 * their values are checked against the types that the document declares. A text of fragments alone is a document too.
 */
export function validateDocument(text: string, variables?: Record<string, unknown>): string[] {
  const { operation, problems } = check(text);
  if (problems.length > 0) return problems;
  if (!operation || !variables) return [];
  // As it travels: JSON drops what has no value.
  const sent = JSON.parse(JSON.stringify(variables));
  const errors = versions.flatMap(
    (version) => getVariableValues(version, operation.variableDefinitions ?? [], sent).errors ?? [],
  );
  return uniq(errors.map(({ message }) => message));
}
