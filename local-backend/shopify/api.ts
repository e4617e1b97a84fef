/*
 * Runs GraphQL documents against one schema put together from the cart, catalogue, customer and
 * order modules. `read` parses and checks a document once per text, and `answer` then finds the
 * buyer's country in it and executes it. Resolvers get that country through the context, and
 * fields without a resolver of their own go through `readField`.
 */
import {
  execute,
  GraphQLError,
  getDirectiveValues,
  getOperationAST,
  parse,
  specifiedRules,
  validate,
} from 'graphql';
import memoize from 'lodash/memoize';
import { cartTypes } from './cart/fields';
import { cartMutations } from './cart/mutations';
import { contentTypes } from './catalogue/content';
import { catalogueTypes } from './catalogue/fields';
import { customerTypes } from './customers/fields';
import { customerMutations } from './customers/mutations';
import { orderTypes } from './orders/fields';
import { queryTypes } from './queries';
import { readField, schemaWith, versions } from './schema';
import type { Context } from './shop';

/**
 * `Mutation` is merged by hand because two modules add to it; spreading two objects that each had
 * a `Mutation` would keep only the last.
 */
const schema = schemaWith<Context>({
  ...queryTypes,
  ...catalogueTypes,
  ...contentTypes,
  ...cartTypes,
  ...customerTypes,
  ...orderTypes,
  Mutation: { ...cartMutations, ...customerMutations },
});

export interface Request {
  query: string;
  variables?: Record<string, unknown> | null;
  operationName?: string | null;
}

/** Checking takes longer than answering, and an app sends the same few documents again and again. */
const read = memoize((query: string) => {
  // A syntax error throws here, so nothing is remembered for that text and `answer` turns the
  // error into a reply.
  const document = parse(query);
  // A document has to be valid in every listed version. If several complain, only the errors of
  // the first of them are returned.
  const problems = versions.map((version) => validate(version, document, specifiedRules));
  return { document, errors: problems.find(({ length }) => length > 0) ?? [] };
});

/** Answers a document as the API does: what its schema does not have is refused before anything runs. */
export async function answer(
  { query, variables, operationName }: Request,
  context: Omit<Context, 'country'>,
) {
  try {
    const { document, errors } = read(query);
    if (errors.length) return { errors };
    const operation = getOperationAST(document, operationName);
    const inContext = schema.getDirective('inContext');
    const country =
      operation && inContext && getDirectiveValues(inContext, operation, variables ?? {})?.country;
    // The `await` matters: without it, a rejected promise would slip past the `catch` below.
    return await execute({
      schema,
      document,
      operationName,
      variableValues: variables,
      contextValue: { ...context, country: typeof country === 'string' ? country : undefined },
      fieldResolver: readField,
    });
  } catch (error) {
    // GraphQL's own errors become part of the reply; anything else is a fault of the program and
    // is passed on.
    if (error instanceof GraphQLError) return { errors: [error] };
    throw error;
  }
}
