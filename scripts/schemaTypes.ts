/** Writes the types that the back end's resolvers follow: the schema's enumerations, inputs, and arguments by field. */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import {
  buildSchema,
  type GraphQLArgument,
  type GraphQLInputField,
  type GraphQLInputType,
  GraphQLNonNull,
  getNullableType,
  isEnumType,
  isInputObjectType,
  isListType,
  isNonNullType,
  isObjectType,
  isScalarType,
} from 'graphql';

const folder = join(__dirname, '..', 'backend');
const types = Object.values(buildSchema(readFileSync(join(folder, 'schema.graphql'), 'utf8')).getTypeMap()).filter(
  ({ name }) => !name.startsWith('__'),
);

/** What `backend/graphql/scalars.ts` makes of each scalar. */
const scalars = new Map([
  ['Boolean', 'boolean'],
  ['DateTime', 'Date'],
  ['Float', 'number'],
  ['Int', 'number'],
  ['JSON', 'unknown'],
  ['Upload', 'Blob'],
]);

function typeOf(type: GraphQLInputType): string {
  const known = getNullableType(type);
  if (!isNonNullType(type)) return `${typeOf(new GraphQLNonNull(known))} | null`;
  if (isListType(known)) return `Array<${typeOf(known.ofType)}>`;
  return isScalarType(known) ? (scalars.get(known.name) ?? 'string') : known.name;
}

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
const fieldArguments = types.filter(isObjectType).map(type => {
  const fields = Object.values(type.getFields()).map(({ name, args }) => `    ${name}: ${shapeOf(args)};`);
  return `  ${type.name}: {\n${fields.join('\n')}\n  };`;
});

writeFileSync(
  join(folder, 'graphql', 'schemaTypes.ts'),
  [
    ...enumerations,
    ...inputs,
    `/** The arguments of every field. */\nexport type Arguments = {\n${fieldArguments.join('\n')}\n};\n`,
  ].join('\n'),
);
