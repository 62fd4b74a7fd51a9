import { act, renderHook, waitFor } from '@testing-library/react-native';
import { FilterableFavoriteContentType } from '~/core/schemaEnums';
import { createTestApp } from '~/test/createTestApp';
import { cards } from '../../../backend/catalogue/cards';
import { useMyAppFavoriteVideoContents } from './lists/useMyAppFavoriteContents';
import { useToggleContentFavorite } from './useToggleContentFavorite';

const ids = cards.all
  .filter(({ kind }) => kind === 'VIDEO')
  .slice(0, 2)
  .map(({ id }) => id);

it('lists a favourite that the app knew nothing of, also while the list is asked again for an earlier one', async () => {
  const { backend, wrapper } = await createTestApp();
  const { result } = renderHook(
    () => ({
      list: useMyAppFavoriteVideoContents().myFavoriteContents?.map(({ id }) => id),
      buttons: ids.map(contentId =>
        useToggleContentFavorite({ contentId, isFavorite: false, contentType: FilterableFavoriteContentType.Video }),
      ),
    }),
    { wrapper },
  );
  await waitFor(() => expect(result.current.list).toEqual([]));

  // The server has answered for the first one alone, and the answer is late.
  const { fetch } = backend;
  let arrive = () => {};
  const arrival = new Promise<void>(resolve => {
    arrive = resolve;
  });
  let heldCount = 0;
  jest.spyOn(backend, 'fetch').mockImplementation(async (address, options) => {
    const answer = await fetch(address, options);
    if (String(options?.body).includes('myAppFavoriteVideoContents') && heldCount++ === 0) await arrival;
    return answer;
  });
  await act(() => result.current.buttons[0]());
  await waitFor(() => expect(heldCount).toBe(1));
  await act(() => result.current.buttons[1]());
  arrive();

  await waitFor(() => expect(result.current.list).toEqual(expect.arrayContaining(ids)));
});
