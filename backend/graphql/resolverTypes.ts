import type { GraphQLResolveInfo } from 'graphql';
import type { Context } from './context';

/** Written as a method, so that a resolver may say what its own source and arguments look like. */
type Resolve = {
  resolve(source: unknown, args: unknown, context: Context, info: GraphQLResolveInfo): unknown;
}['resolve'];

/** Resolvers by type and field. Fields without one are read from the object. */
export type Resolvers = Record<string, Record<string, Resolve>>;
