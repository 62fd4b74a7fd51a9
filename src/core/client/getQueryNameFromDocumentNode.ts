import { type DocumentNode, Kind } from 'graphql';

export function getQueryNameFromDocumentNode(document: DocumentNode) {
  return document.definitions.find(definition => definition.kind === Kind.OPERATION_DEFINITION)?.name?.value;
}
