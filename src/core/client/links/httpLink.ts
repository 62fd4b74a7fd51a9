import { ApolloLink } from '@apollo/client/link';
import { BatchHttpLink } from '@apollo/client/link/batch-http';
import { HttpLink } from '@apollo/client/link/http';
import { of } from 'rxjs';
import { DisableNetworkFetches } from '../disableNetworkFetches';
import { createMultipartFetch } from './multipartFetch';

/** An answer without data. Without any answer at all, the client library would report a failure. */
const emptyLink = new ApolloLink(() => of({}));

/** Sends an operation in the way that its context asks for: by default together with others issued at the same time. */
export function createHttpLink(apiBaseUrl: string, send: typeof fetch = (...request) => fetch(...request)) {
  const options = { uri: `${apiBaseUrl}/graphql`, credentials: 'same-origin', fetch: send } as const;
  const uploadLink = new HttpLink({ ...options, fetch: createMultipartFetch(send) });
  const singleLink = new HttpLink(options);
  const batchLink = new BatchHttpLink(options);

  function chooseLink({ hasUpload, isExpensive, ignoreBatching }: Readonly<ApolloLink.OperationContext>) {
    if (DisableNetworkFetches.isDisabled()) return emptyLink;
    if (hasUpload) return uploadLink;
    return isExpensive || ignoreBatching ? singleLink : batchLink;
  }

  return new ApolloLink((operation, forward) => chooseLink(operation.getContext()).request(operation, forward));
}
