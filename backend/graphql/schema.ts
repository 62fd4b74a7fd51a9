import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { defaultFieldResolver, type GraphQLFieldResolver, isNonNullType, isObjectType } from 'graphql';
import { createSchema } from 'graphql-yoga';
import { resolvers } from '../resolvers';
import { ApiError } from './ApiError';
import type { Context } from './context';

/** Every feature adds fields to these; elsewhere a missing value may well be the answer. */
const TYPES_BUILT_BY_FEATURE = new Set(['Query', 'Mutation', 'User']);

export const schema = createSchema<Context>({
  typeDefs: readFileSync(join(__dirname, '..', 'schema.graphql'), 'utf8'),
  resolvers,
});

for (const type of Object.values(schema.getTypeMap())) {
  if (!isObjectType(type) || type.name.startsWith('__')) continue;
  for (const field of Object.values(type.getFields())) {
    const isExpected = TYPES_BUILT_BY_FEATURE.has(type.name) || isNonNullType(field.type);
    if (isExpected) field.resolve ??= readOrRefuse(`${type.name}.${field.name}`);
  }
}

/** A field that no feature has built yet says so. An empty answer would look like a fault in the app. */
function readOrRefuse(name: string): GraphQLFieldResolver<unknown, Context> {
  return (...call) => {
    const value = defaultFieldResolver(...call);
    if (value === undefined) throw new ApiError('NOT_BUILT_YET', { message: `Not built yet: ${name}` });
    return value;
  };
}
