/*
 * Opens the planned recipes page on a test account and checks the cards it shows, what it leaves
 * in the client's cache and what it says when nothing is planned. The first test plans events
 * around today and runs the planner's own query beforehand, so that the answers of both queries
 * meet in one cache.
 */
import { screen, userEvent } from '@testing-library/react-native';
import { addDays } from 'date-fns';
import { dateService } from '~/core/dates/dateService';
import { GET_PLANNED_EVENTS_WITHOUT_CONTENTS } from '~/features/planner/documents';
import { openPage } from '~/test/openPage';
import { PlannerRecipesPage } from './PlannerRecipesPage';

const getDay = (distance: number) => dateService.formatToCalendarDate(addDays(new Date(), distance));

it('lists each recipe of the coming days once, and leaves the planner its other events', async () => {
  // Asked before the page opens and read again after it has loaded. Day 0 is today, so
  // plannedDays[1] is tomorrow, with a PROGRAM and a RECIPE event.
  const planned = { query: GET_PLANNED_EVENTS_WITHOUT_CONTENTS, variables: { startDay: getDay(0), endDay: getDay(6) } };
  const { client, store } = await openPage({
    name: 'PlannerRecipes',
    page: PlannerRecipesPage,
    user: {
      plannerEvents: [
        { id: 'past', type: 'RECIPE', day: getDay(-1), contentId: 'RECIPE-shakshuka' },
        { id: 'push', type: 'PROGRAM', day: getDay(1), contentId: 'PROGRAM-first-push-ups' },
        { id: 'dal', type: 'RECIPE', day: getDay(1), contentId: 'RECIPE-red-lentil-dal' },
        { id: 'dal-again', type: 'RECIPE', day: getDay(3), contentId: 'RECIPE-red-lentil-dal' },
      ],
    },
    prepare: app => app.client.query(planned),
  });
  // findByText throws on several matches, so this also proves that the dal of days 1 and 3 has one
  // card.
  await screen.findByText('Red lentil dal');
  expect(screen.getByText(new RegExp(dateService.format(getDay(1), 'd MMMM yyyy')))).toBeVisible();
  expect(screen.queryByText('Shakshuka')).toBeNull();

  const days = client.readQuery(planned)?.me?.plannedEvents.plannedDays;
  expect(days?.[1].eventsList.map(({ id }) => id)).toEqual(['push', 'dal']);

  await userEvent.press(screen.getByRole('button', { name: 'Add' }));
  await screen.findByText('How many persons?');
  // The press alone must not change the list: the number of persons is asked first.
  expect(store.getState().shoppingList.plannedRecipes).toEqual([]);
});

it('says when nothing is planned', async () => {
  await openPage({ name: 'PlannerRecipes', page: PlannerRecipesPage });
  await screen.findByText('No recipe planned in the near future');
});
