import type { GraphQLResolveInfo } from 'graphql';
import type { Context } from './context';
import type { Arguments } from './schemaTypes';

/** Written as a method, so that a resolver may say what its own source looks like. */
type Resolve<Args> = {
  resolve(source: unknown, args: Args, context: Context, info: GraphQLResolveInfo): unknown;
}['resolve'];

/** Resolvers by type and field, as the schema names them. Fields without one are read from the object. */
export type Resolvers = {
  [Type in keyof Arguments]?: { [Field in keyof Arguments[Type]]?: Resolve<Arguments[Type][Field]> };
};
