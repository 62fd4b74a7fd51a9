/*
 * Checks values that GraphQL's own types can't check and turns them into what resolvers work with.
 * The scalars written as text share `textScalar`, which sends variables and literals through one
 * parser. JSON passes through unchanged, and an upload can only come in as a variable. Refused
 * input is thrown as `badInput`.
 */
import { GraphQLScalarType, Kind, valueFromASTUntyped } from 'graphql';
import { badInput } from './ApiError';

const DAY = /^\d{4}-\d{2}-\d{2}$/;
const INSTANT = /^\d{4}-\d{2}-\d{2}T\d{2}:\d{2}(:\d{2}(\.\d+)?)?(Z|[+-]\d{2}:?\d{2})$/;
const EMAIL_ADDRESS = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

export function isEmailAddress(text: string) {
  return EMAIL_ADDRESS.test(text);
}

/** A scalar written as text that `parse` checks, the same way in variables and in documents. */
function textScalar<Value>(name: string, parse: (text: string) => Value, serialize: (value: unknown) => string) {
  function parseValue(value: unknown) {
    if (typeof value !== 'string') throw badInput(`${name} must be a text`);
    return parse(value);
  }
  return new GraphQLScalarType({
    name,
    serialize,
    parseValue,
    // Any other literal, such as a number, becomes `undefined` here and so gets the same "must be
    // a text" error.
    parseLiteral: node => parseValue(node.kind === Kind.STRING ? node.value : undefined),
  });
}

export function isRealDay(text: string) {
  const date = new Date(`${text}T00:00:00Z`);
  // `toISOString` throws on an invalid date, so the NaN check has to come before it. Where `Date`
  // rolls 2026-02-30 over to 2 March, the comparison with the text fails.
  return DAY.test(text) && !Number.isNaN(date.getTime()) && date.toISOString().startsWith(text);
}

const dateTime = textScalar(
  'DateTime',
  text => {
    const date = new Date(text);
    // A time needs `Z` or an offset: without one, `Date` would read it in the server's own time
    // zone.
    const isDate = DAY.test(text) ? isRealDay(text) : INSTANT.test(text) && !Number.isNaN(date.getTime());
    if (!isDate) throw badInput(`INVALID_DATE_TIME: ${text}`);
    return date;
  },
  value => new Date(value instanceof Date ? value : String(value)).toISOString(),
);

/**
 * Stays a text, so that no time zone can shift it to a neighbouring day.
 */
const day = textScalar(
  'Day',
  text => {
    if (!isRealDay(text)) throw badInput(`INVALID_DAY: ${text}`);
    return text;
  },
  String,
);

const emailAddress = textScalar(
  'EmailAddress',
  text => {
    if (!isEmailAddress(text)) throw badInput(`INVALID_EMAIL_ADDRESS: ${text}`);
    return text;
  },
  String,
);

const json = new GraphQLScalarType({
  name: 'JSON',
  serialize: value => value,
  parseValue: value => value,
  parseLiteral: valueFromASTUntyped,
});

/** Over HTTP the files of a form are of a class of the server's own. */
const isFile = (value: unknown): value is Blob =>
  typeof value === 'object' && value !== null && 'arrayBuffer' in value && typeof value.arrayBuffer === 'function';

const upload = new GraphQLScalarType({
  name: 'Upload',
  serialize() {
    throw new TypeError('An upload is never answered');
  },
  parseValue(value) {
    if (isFile(value)) return value;
    throw badInput('INVALID_UPLOAD: send the file as a part of a multipart form');
  },
  parseLiteral() {
    throw badInput('INVALID_UPLOAD: send the file as a variable');
  },
});

export const scalars = { DateTime: dateTime, Day: day, EmailAddress: emailAddress, JSON: json, Upload: upload };
