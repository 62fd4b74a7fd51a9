import type { ApolloClient, DocumentNode } from '@apollo/client';
import { getQueryNameFromDocumentNode } from './getQueryNameFromDocumentNode';

/** The queries that screens are showing, or those of the documents. Asked by document, the client complains of none. */
export function findShownQueries(client: ApolloClient, ...documents: DocumentNode[]) {
  const names = documents.map(getQueryNameFromDocumentNode);
  return [...client.getObservableQueries()].filter(({ queryName }) => names.length === 0 || names.includes(queryName));
}
