import type { ApolloClient, DocumentNode } from '@apollo/client';
import { getQueryNameFromDocumentNode } from './getQueryNameFromDocumentNode';

/** The queries of this kind that screens are showing. Asked for by its document, the client would complain of none. */
export function findShownQueries(client: ApolloClient, document: DocumentNode) {
  const name = getQueryNameFromDocumentNode(document);
  return [...client.getObservableQueries()].filter(({ queryName }) => queryName === name);
}
