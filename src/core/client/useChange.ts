import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useCallback, useRef, useState } from 'react';
import { type ChangeOptions, sendChange } from './sendChange';

/** Variables may be left out where the document has none. */
type ChangeArguments<Data, Variables> =
  Record<string, never> extends Variables
    ? [variables?: Variables, options?: ChangeOptions<Data>]
    : [variables: Variables, options?: ChangeOptions<Data>];

/**
 * Changes data on the server: see `sendChange` for how it ends. The options given here hold for every call.
 * Calls may overlap: an action that must not run twice goes into `useLoadingCallback`.
 */
export function useChange<Data, Variables extends OperationVariables>(
  document: TypedDocumentNode<Data, Variables>,
  options?: ChangeOptions<NoInfer<Data>>,
) {
  const client = useApolloClient();
  const [runningCount, setRunningCount] = useState(0);
  const sharedOptions = useRef(options);
  sharedOptions.current = options;

  const change = useCallback(
    async (...[variables, ownOptions]: ChangeArguments<Data, Variables>) => {
      setRunningCount(count => count + 1);
      try {
        return await sendChange(client, document, variables, { ...sharedOptions.current, ...ownOptions });
      } finally {
        setRunningCount(count => count - 1);
      }
    },
    [client, document],
  );

  return [change, { isLoading: runningCount > 0 }] as const;
}
