import asked from '@shopify/hydrogen-react/storefront.schema.json';
import {
  buildClientSchema,
  defaultFieldResolver,
  type GraphQLFieldResolver,
  type GraphQLOutputType,
  type GraphQLSchema,
  type IntrospectionQuery,
  isEnumType,
  isListType,
  isNonNullType,
  isObjectType,
  isScalarType,
} from 'graphql';
import living from 'newest-storefront/storefront.schema.json';

const build = (introspection: unknown) => buildClientSchema(introspection as IntrospectionQuery);

/**
 * The version that the app asks for, and a living one: the API answers with that once the other has run out. What is sent has
 * to be sound by both.
 */
export const versions: readonly GraphQLSchema[] = [build(asked), build(living)];

/**
 * How records of one kind answer as a type of the API. A field that is not listed is read from the record itself.
 */
export type Fields<Source, Context> = Record<
  string,
  (source: Source, args: never, context: Context) => unknown
>;

/**
 * The API's own schema, in its living version, answering with the given fields; a field that it does not have is a mistake
 * here.
 */
export function schemaWith<Context>(types: Record<string, Fields<never, Context>>): GraphQLSchema {
  const schema = build(living);
  for (const [typeName, fields] of Object.entries(types)) {
    const type = schema.getType(typeName);
    if (!isObjectType(type)) throw new Error(`The API has no type ${typeName}.`);
    for (const [name, answer] of Object.entries(fields)) {
      const field = type.getFields()[name];
      if (!field) throw new Error(`The API's ${typeName} has no field ${name}.`);
      // The schema has checked the arguments by the time they come here.
      field.resolve = (source, args, context: Context) => answer(source as never, args as never, context);
    }
  }
  return schema;
}

/** What the API would say of something that this shop does not have. */
function nothing(type: GraphQLOutputType): unknown {
  if (!isNonNullType(type)) return null;
  const required = type.ofType;
  if (isListType(required)) return [];
  if (isEnumType(required)) return required.getValues()[0]?.value;
  if (!isScalarType(required)) return {};
  if (required.name === 'Boolean') return false;
  return ['Int', 'Float', 'UnsignedInt64'].includes(required.name) ? 0 : '';
}

export const readField: GraphQLFieldResolver<unknown, unknown> = (source, args, context, info) => {
  const value = defaultFieldResolver(source, args, context, info);
  return value === undefined ? nothing(info.returnType) : value;
};
