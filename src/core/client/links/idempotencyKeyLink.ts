import { SetContextLink } from '@apollo/client/link/context';
import { randomUUID } from 'expo-crypto';
import { OperationTypeNode } from 'graphql';

/** Lets the server recognise a mutation that the network delivers twice. */
export const idempotencyKeyLink = new SetContextLink(({ headers, idempotencyKey }, { operationType }) =>
  operationType === OperationTypeNode.MUTATION
    ? { headers: { ...headers, 'Idempotency-Key': idempotencyKey ?? randomUUID() } }
    : {},
);
