import type { ApolloLink } from '@apollo/client/link';
import { SetContextLink } from '@apollo/client/link/context';

type Headers = Partial<Record<string, string>>;

/** A step that adds its own headers to those of the steps before it. */
export function createHeaderLink(
  getHeaders: (context: Readonly<ApolloLink.OperationContext>) => Headers | Promise<Headers>,
) {
  return new SetContextLink(async context => ({ headers: { ...context.headers, ...(await getHeaders(context)) } }));
}
