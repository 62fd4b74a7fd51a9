import type { ApolloCache, ApolloClient } from '@apollo/client';
import { GET_MY_TRANSFORMATION_PHOTOS, PAGE_SIZE, type TransformationPhoto } from './documents';

type Photos = readonly TransformationPhoto[];

const loadedList = { query: GET_MY_TRANSFORMATION_PHOTOS, variables: { limit: PAGE_SIZE, offset: 0 } };

export function changeCachedPhotos(cache: ApolloCache, change: (photos: Photos) => TransformationPhoto[]) {
  cache.updateQuery(loadedList, list =>
    list?.me ? { me: { ...list.me, transformationPhotos: change(list.me.transformationPhotos) } } : undefined,
  );
}

/** Newest first. Photos of one day keep their order. */
export const sortPhotos = (photos: Photos) =>
  [...photos].sort((one, other) => other.calendarDateOfTaking.localeCompare(one.calendarDateOfTaking));

const silently = { ignoreNetworkError: true, silentErrorHandling: true };

/**
 * The next page begins where the loaded photos end, as if they were the first ones on the server. So a photo that has
 * become the oldest of them brings along those between: otherwise one of them would never be asked for.
 */
export async function loadUpToPhoto(client: ApolloClient, photoId: string) {
  const photos = client.readQuery(loadedList)?.me?.transformationPhotos ?? [];
  const photo = photos.find(({ id }) => id === photoId);
  const others = photos.filter(other => other !== photo);
  if (!photo || others.some(other => other.calendarDateOfTaking <= photo.calendarDateOfTaking)) return;

  const between: TransformationPhoto[] = [];
  let page: Photos;
  do {
    const variables = { limit: PAGE_SIZE, offset: others.length + between.length };
    const answer = await client
      .query({ ...loadedList, variables, fetchPolicy: 'no-cache', context: silently })
      // The list is whole again when it is fetched anew.
      .catch(() => undefined);
    page = answer?.data?.me?.transformationPhotos ?? [];
    between.push(...page);
  } while (page.length === PAGE_SIZE && !page.some(({ id }) => id === photoId));
  const isBetween = ({ id }: TransformationPhoto) => between.some(photo => photo.id === id);
  changeCachedPhotos(client.cache, loaded => sortPhotos([...loaded.filter(other => !isBetween(other)), ...between]));
}
