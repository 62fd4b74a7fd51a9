import { ApolloLink } from '@apollo/client/link';
import { OperationTypeNode } from 'graphql';
import { errorReporting } from '~/core/errors/errorReporting';

/** Leaves a trace for crash reports. Variables of mutations stay out of it: they hold what users enter. */
export const logLink = new ApolloLink((operation, forward) => {
  const { operationType, operationName, variables } = operation;
  const hasArguments = operationType === OperationTypeNode.QUERY && Object.keys(variables).length > 0;
  const args = hasArguments ? ` Args: ${JSON.stringify(variables)}` : '';
  errorReporting.recordLog(`${operationType}.${operationName}${args}`, { context: 'Apollo', noConsole: true });
  return forward(operation);
});
