import { renderHook, waitFor } from '@testing-library/react-native';
import { errorReporting } from '~/core/errors/errorReporting';
import { storage } from '~/platform/storage';
import { client } from './client';
import { useApolloClient } from './useApolloClient';

it('hands out the client also when the stored cache can’t be read', async () => {
  const recordError = jest.spyOn(errorReporting, 'recordError').mockReturnValue();
  await storage.setItem('graphqlCache', 'not JSON');
  const { result } = renderHook(useApolloClient);
  expect(result.current).toBeUndefined();

  await waitFor(() => expect(result.current).toBe(client));
  expect(recordError).toHaveBeenCalledWith(expect.any(SyntaxError), { context: 'Persisting Apollo cache' });
});
