import { type GraphQLSchema, graphql } from 'graphql';
import { type Call, jsonOf, type Reply } from './http';

/** Answers a GraphQL request from the functions of one record, which get the call as well. */
export async function answerQuery(schema: GraphQLSchema, rootValue: object, call: Call): Promise<Reply> {
  const { query, variables } = jsonOf(call) ?? {};
  const variableValues = variables as Record<string, unknown> | undefined;
  return {
    body: await graphql({ schema, source: String(query), rootValue, variableValues, contextValue: call }),
  };
}
