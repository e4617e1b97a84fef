import schemaFile from '@shopify/hydrogen-react/storefront.schema.json';
import {
  buildClientSchema,
  getOperationAST,
  getVariableValues,
  type IntrospectionQuery,
  parse,
  validate,
} from 'graphql';
import memoize from 'lodash/memoize';

const schema = buildClientSchema(schemaFile as unknown as IntrospectionQuery);

/** Tests send the same documents again and again, and checking one takes longer than all the rest. */
const check = memoize((text: string) => {
  const document = parse(text);
  const operation = getOperationAST(document);
  const problems = validate(schema, document).filter(
    ({ message }) => operation || !/is never used|is not defined by operation/.test(message),
  );
  return { operation, problems };
});

/**
 * What the API would refuse about a document, as messages; none when it is sound. With `variables`, their values are
 * checked against the types that the document declares. A text of fragments alone is a document too.
 */
export function validateDocument(text: string, variables?: Record<string, unknown>): string[] {
  const { operation, problems } = check(text);
  if (problems.length > 0) return problems.map(({ message }) => message);
  if (!operation || !variables) return [];
  // As it travels: JSON drops what has no value.
  const sent = JSON.parse(JSON.stringify(variables));
  const { errors } = getVariableValues(schema, operation.variableDefinitions ?? [], sent);
  return (errors ?? []).map(({ message }) => message);
}
