/*
 * Compares the hand-written enumerations with the GraphQL schema file, leaving out the built-in
 * ones that start with two underscores.
 */
import { readFileSync } from 'node:fs';
import { buildSchema, isEnumType } from 'graphql';
import * as schemaEnums from './schemaEnums';

it('has every enumeration of the API with its values, in order', () => {
  const schema = buildSchema(readFileSync('backend/schema.graphql', 'utf8'));
  const enumerations = Object.values(schema.getTypeMap())
    .filter(isEnumType)
    .filter(type => !type.name.startsWith('__'))
    .map(type => [type.name, type.getValues().map(value => value.name)]);

  // The order of the enumerations is free, that of the values within each is not. The length check
  // below rules out extra ones.
  expect(Object.entries(schemaEnums).map(([name, members]) => [name, Object.values(members)])).toEqual(
    expect.arrayContaining(enumerations),
  );
  expect(Object.keys(schemaEnums)).toHaveLength(enumerations.length);
  expect(schemaEnums.ActivityKind.Qrn).toBe('QRN');
  expect(schemaEnums.IntensityLevel.VeryHigh).toBe('VERY_HIGH');
});
