import { useQuery } from '@apollo/client/react';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { dateService } from '~/core/dates/dateService';
import { toast } from '~/core/errors/toast';
import { graphql } from '~/core/graphql';
import { wait } from '~/core/utils/promises';
import { createTestApp } from '~/test/createTestApp';
import { driveAppState } from '~/test/driveAppState';
import { cards } from '../../../backend/catalogue/cards';
import { makeSure } from './askAgain';
import { OutboxSender } from './OutboxSender';
import { useChange } from './useChange';

const ME = graphql(`query shownUser { me { id firstName } }`);
const CONTENT = graphql(`query shownContent($id: ID!) { content(id: $id) { id isFavorite } }`);
const RENAME = graphql(`mutation rename($name: String!) { updateUser(updateUserData: { firstName: $name }) { id } }`);

const usePage = () => ({ user: useQuery(ME), rename: useChange(RENAME)[0] });

async function open() {
  const returnToApp = driveAppState();
  const showError = jest.spyOn(toast, 'showError').mockReturnValue();
  jest.spyOn(console, 'warn').mockReturnValue();
  const app = await createTestApp();
  const openPage = () =>
    renderHook(usePage, {
      wrapper: ({ children }) => (
        <app.wrapper>
          <OutboxSender />
          {children}
        </app.wrapper>
      ),
    }).result;
  return { ...app, openPage, showError, returnToApp: () => returnToApp('active') };
}

afterEach(() => jest.restoreAllMocks());

it.each(['first', 'later'])('asks silently again for a page whose %s load has failed', async load => {
  const { account, backend, client, openPage, returnToApp, showError } = await open();
  const fail = () => backend.faults.add({ isNetworkCut: true, isLasting: true });
  if (load === 'first') fail();
  const page = openPage();
  if (load === 'later') {
    await waitFor(() => expect(page.current.user.data).toBeDefined());
    fail();
    await act(() => page.current.user.refetch().catch(() => undefined));
  }
  await waitFor(() => expect(page.current.user.error).toBeDefined());
  const toldCount = showError.mock.calls.length;
  // The failure is forgotten when the page shows something else.
  if (load === 'later') client.cache.modify({ id: 'User:ada', fields: { firstName: () => 'Bea' } });

  await act(async () => returnToApp());
  account.firstName = 'Eve';
  backend.faults.clear();
  const fetch = jest.spyOn(backend, 'fetch');
  returnToApp();
  await waitFor(() => expect(page.current.user.data?.me?.firstName).toBe('Eve'));
  expect(page.current.user.error).toBeUndefined();
  expect(showError).toHaveBeenCalledTimes(toldCount);
  expect(fetch).toHaveBeenCalledTimes(1);
});

it('comes to rest while one request fails and others succeed', async () => {
  const { backend, client, openPage, returnToApp } = await open();
  backend.faults.add({ operation: 'shownUser', isNetworkCut: true, isLasting: true });
  backend.faults.add({ operation: 'shownContent', delayInMilliseconds: 20, isLasting: true });
  const page = openPage();
  await waitFor(() => expect(page.current.user.error).toBeDefined());
  // More than go into one request.
  const contents = cards.all.slice(0, 15).map(({ id }) => client.watchQuery({ query: CONTENT, variables: { id } }));
  const screens = contents.map(content => content.subscribe(() => {}));
  await act(() => makeSure(client));

  const fetch = jest.spyOn(backend, 'fetch');
  returnToApp();
  await act(() => wait(500));
  // However many requests a slow machine spreads the questions over.
  const repetitions = fetch.mock.calls.filter(([, options]) => String(options?.body).includes('shownUser'));
  expect(repetitions.length).toBeLessThan(5);
  for (const screen of screens) screen.unsubscribe();
});

it('asks once on each new day for what screens show', async () => {
  const getToday = jest.spyOn(dateService, 'getToday').mockReturnValue('2026-05-01');
  const { account, backend, openPage, returnToApp } = await open();
  const page = openPage();
  const getName = () => page.current.user.data?.me?.firstName;
  await waitFor(() => expect(getName()).toBe('Ada'));
  const fetch = jest.spyOn(backend, 'fetch');
  account.firstName = 'Eve';
  await act(async () => returnToApp());
  expect(fetch).not.toHaveBeenCalled();

  getToday.mockReturnValue('2026-05-04');
  returnToApp();
  await waitFor(() => expect(getName()).toBe('Eve'));
  await act(async () => returnToApp());
  expect(fetch).toHaveBeenCalledTimes(1);
});

it('learns of a change that the server finishes after the app has given up on it', async () => {
  const { account, backend, openPage, returnToApp } = await open();
  const page = openPage();
  const getName = () => page.current.user.data?.me?.firstName;
  await waitFor(() => expect(getName()).toBe('Ada'));
  backend.faults.add({ operation: 'rename', isNetworkCut: true, isLasting: true });
  await act(() => page.current.rename({ name: 'Bea' }));

  account.firstName = 'Bea';
  returnToApp();
  await waitFor(() => expect(getName()).toBe('Bea'));
});
