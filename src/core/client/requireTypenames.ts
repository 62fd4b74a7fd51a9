import { type DocumentNode, visit } from 'graphql';

const objectFields = new WeakMap<DocumentNode, Set<string>>();

/** The fields whose values are objects of the API: a plain record has no type. */
function getObjectFields(document: DocumentNode) {
  const known = objectFields.get(document);
  if (known) return known;
  const names = new Set<string>();
  visit(document, {
    Field({ selectionSet, alias, name }) {
      if (selectionSet) names.add((alias ?? name).value);
    },
  });
  objectFields.set(document, names);
  return names;
}

/**
 * The cache tells objects by their type and id: without `__typename` it keeps them apart from the server's, and queries
 * miss fields. A document that selects `__typename` makes the compiler ask for it.
 */
export function requireTypenames(document: DocumentNode, data: unknown) {
  const names = getObjectFields(document);

  function check(value: unknown, path: string) {
    if (!(value instanceof Object)) return;
    const isList = Array.isArray(value);
    if (path && !isList && !('__typename' in value)) {
      throw new Error(`Data for the cache has no __typename at "${path.slice(1)}"`);
    }
    for (const [name, part] of Object.entries(value)) if (isList || names.has(name)) check(part, `${path}.${name}`);
  }
  check(data, '');
}
