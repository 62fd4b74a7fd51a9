/** @jest-environment node */
import { createBackend } from '../createBackend';
import { sendTo, signUp } from '../testing/sendTo';

// Five marks and one unmark leave VIDEO-plank, RECIPE-shakshuka, RECIPE-ratatouille.
it('lists favorites newest first, by kind and by words of their name', async () => {
  const backend = createBackend();
  await signUp(backend, 'ann', 'fr');
  const send = sendTo(backend, 'ann');
  // VIDEO-plank comes twice on purpose: the second mark must move it to the front, not list it
  // twice.
  for (const contentId of ['RECIPE-ratatouille', 'VIDEO-plank', 'RECIPE-shakshuka', 'RECIPE-hummus', 'VIDEO-plank']) {
    await send({ query: `mutation { markAsFavorite(isFavorite: true, contentId: "${contentId}") }` });
  }
  await send({ query: 'mutation { markAsFavorite(isFavorite: false, contentId: "RECIPE-hummus") }' });

  // The alias lets one operation ask the same field three times with different arguments.
  const list = (alias: string, search: string, paging = 'limit: 10, offset: 0') =>
    `${alias}: favoriteContentsWithCountAndRank(contentType: RECIPE, searchParams: { ${search} }, ${paging}) {
      count results { content { id isFavorite } }
    }`;
  // `count` is the total before paging, so `second` expects 2 although its page holds one result.
  const found = (count: number, ...ids: string[]) => ({
    count,
    results: ids.map(id => ({ content: { id, isFavorite: true } })),
  });
  // The searched word differs from the name in case and by a diaeresis, and must match all the
  // same.
  expect(
    await send({
      query: `{
        myFavoriteContents(limit: 2, offset: 0) { id }
        me { ${list('all', '')} ${list('found', 'query: "RATATOÜILLE"')} ${list('second', '', 'limit: 1, offset: 1')} }
      }`,
    }),
  ).toEqual({
    data: {
      myFavoriteContents: [{ id: 'VIDEO-plank' }, { id: 'RECIPE-shakshuka' }],
      me: {
        all: found(2, 'RECIPE-shakshuka', 'RECIPE-ratatouille'),
        found: found(1, 'RECIPE-ratatouille'),
        second: found(2, 'RECIPE-ratatouille'),
      },
    },
  });
});
