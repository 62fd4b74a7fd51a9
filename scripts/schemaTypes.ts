/**
 * Writes what the code has from the schema: for the back end's resolvers the types of enumerations, inputs, and arguments
 * by field; for the app the enumerations' values, the members of abstract types, and the fields that come by pages.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  buildSchema,
  type GraphQLArgument,
  type GraphQLInputField,
  type GraphQLInputType,
  GraphQLNonNull,
  getNullableType,
  isAbstractType,
  isEnumType,
  isInputObjectType,
  isListType,
  isNonNullType,
  isObjectType,
  isScalarType,
} from 'graphql';

const root = join(__dirname, '..');
const schema = buildSchema(readFileSync(join(root, 'backend', 'schema.graphql'), 'utf8'));
/**
 * Names with two leading underscores belong to GraphQL's introspection, which buildSchema adds by
 * itself.
 */
const types = Object.values(schema.getTypeMap()).filter(({ name }) => !name.startsWith('__'));
/**
 * Replaces the whole file, so changes made there by hand are lost at the next run.
 */
const write = (path: string, parts: string[]) => writeFileSync(join(root, path), `${parts.join('\n')}\n`);

/** What `backend/graphql/scalars.ts` makes of each scalar. */
const scalars = new Map([
  ['Boolean', 'boolean'],
  ['DateTime', 'Date'],
  ['Float', 'number'],
  ['Int', 'number'],
  ['JSON', 'unknown'],
  ['Upload', 'Blob'],
]);

/**
 * GraphQL marks what can't be null, TypeScript what can. A nullable type is therefore wrapped as
 * non-null, written by a second call, and given "| null". [Int!] goes through as a list that may
 * be null, then as its item Int!, and ends as Array<number> | null.
 */
function typeOf(type: GraphQLInputType): string {
  const known = getNullableType(type);
  if (!isNonNullType(type)) return `${typeOf(new GraphQLNonNull(known))} | null`;
  if (isListType(known)) return `Array<${typeOf(known.ofType)}>`;
  // Scalars outside the map, such as ID and String, are strings. Enumerations and inputs appear
  // under their own names, which the same generated file exports.
  return isScalarType(known) ? (scalars.get(known.name) ?? 'string') : known.name;
}

/**
 * A nullable field may be left out as well as be null: offset: Int becomes offset?: number | null,
 * while id: ID! becomes id: string.
 */
function shapeOf(fields: readonly (GraphQLArgument | GraphQLInputField)[]) {
  return `{ ${fields.map(({ name, type }) => `${name}${isNonNullType(type) ? '' : '?'}: ${typeOf(type)}`).join('; ')} }`;
}

const enumerations = types.filter(isEnumType).map(type => {
  const values = type.getValues().map(({ name }) => `'${name}'`);
  return `export type ${type.name} = ${values.join(' | ')};`;
});
const inputs = types
  .filter(isInputObjectType)
  .map(type => `export type ${type.name} = ${shapeOf(Object.values(type.getFields()))};`);
/**
 * Query and Mutation are object types too, so their fields are included. A field without arguments
 * gets an empty shape instead of being skipped, so every field can be looked up.
 */
const fieldArguments = types.filter(isObjectType).map(type => {
  const fields = Object.values(type.getFields()).map(({ name, args }) => `    ${name}: ${shapeOf(args)};`);
  return `  ${type.name}: {\n${fields.join('\n')}\n  };`;
});

write('backend/graphql/schemaTypes.ts', [
  ...enumerations,
  ...inputs,
  `/** The arguments of every field. */\nexport type Arguments = {\n${fieldArguments.join('\n')}\n};`,
]);

/** VERY_HIGH → VeryHigh */
const memberName = (value: string) =>
  value.toLowerCase().replace(/(?:^|_)(.)/g, (_, first: string) => first.toUpperCase());

write('src/core/schemaEnums.ts', [
  '/** The enumerations of the API, each a record from member name to value. */',
  ...types.filter(isEnumType).map(type => {
    // The record and the type share one name, which TypeScript allows since one is a value and the
    // other a type. A value VERY_HIGH gives the member VeryHigh: 'VERY_HIGH', and the type is the
    // union of the values, not of the member names.
    const members = type.getValues().map(({ name }) => `${memberName(name)}: '${name}'`);
    return `export const ${type.name} = { ${members.join(', ')} } as const;
export type ${type.name} = (typeof ${type.name})[keyof typeof ${type.name}];`;
  }),
]);

/**
 * Both interfaces and unions are abstract. Each pair becomes one entry of the written record, from
 * the type's name to the names of its object types.
 */
const possibleTypes = types
  .filter(isAbstractType)
  .map(type => [type.name, schema.getPossibleTypes(type).map(({ name }) => name)]);

write('src/core/client/possibleTypes.ts', [
  "/** The members of the API's abstract types: fragments written on one of these match them. */",
  `export const possibleTypes = ${JSON.stringify(Object.fromEntries(possibleTypes))};`,
]);

/**
 * A field counts as paged when it has an argument named exactly "offset"; one that pages under
 * another name is left out. For a type without such fields the empty array makes flatMap add
 * nothing, so no line with an empty union is written.
 */
const pagedFields = types.filter(isObjectType).flatMap(type => {
  const paged = Object.values(type.getFields()).filter(({ args }) => args.some(({ name }) => name === 'offset'));
  return paged.length > 0 ? `  ${type.name}: ${paged.map(({ name }) => `'${name}'`).join(' | ')};` : [];
});

write('src/core/client/pagedFields.ts', [
  `/** The lists of the API that are asked page by page. */\nexport type PagedFields = {\n${pagedFields.join('\n')}\n};`,
]);
