/*
 * Checks analytics on two levels. The catalogue tests spy on `logEvent` of the shared service and
 * look at what the loggers hand over, so these events reach no back end. The service tests build
 * their own `AnalyticsService` on the real back ends and replace only the platform modules below
 * them, which shows what finally leaves. Fake timers step through batch delays and toast pauses.
 * The last table covers the functions that normalise labels.
 */
import { toast } from '~/core/errors/toast';
import { AnalyticsService } from './AnalyticsService';
import { analytics } from './analytics';
import { FacebookAnalyticsService } from './backEnds/FacebookAnalyticsService';
import { FirebaseAnalyticsService } from './backEnds/FirebaseAnalyticsService';
import { GTMAnalyticsService } from './backEnds/GTMAnalyticsService';
import { adaptLabelForAnalytics, normalizeContentName, normalizeQuery } from './labels';
import { analyticsService } from './service';

/**
 * Jest lifts `jest.mock` above the imports and lets a factory use outer variables if their names
 * begin with `mock`. The arrow functions below look them up only when called, as the constants may
 * have no value yet when the factory runs.
 */
const mockAppAnalytics = jest.fn();
const mockSocialEvents = jest.fn();
jest.mock('~/platform/appAnalytics', () => ({
  appAnalytics: {
    logEvent: (...call: unknown[]) => mockAppAnalytics(...call),
    // The added first argument tells the methods apart, so that one list of calls shows their
    // order.
    setUserProperties: (properties: unknown) => mockAppAnalytics('properties', properties),
    setUserId: (id: string) => mockAppAnalytics('id', id),
  },
}));
jest.mock('~/platform/socialEvents', () => ({
  socialEvents: { logEvent: (...call: unknown[]) => mockSocialEvents(...call), setUserId: () => {} },
}));

beforeEach(() => {
  jest.useFakeTimers();
  mockAppAnalytics.mockReset();
  mockSocialEvents.mockReset();
});
afterEach(() => {
  jest.useRealTimers();
  // Gives the shared service and the toast their own methods back, which would otherwise stay
  // replaced for the next test.
  jest.restoreAllMocks();
});

/**
 * A new instance for each use, because the queue and the once-only names live in it.
 */
const createService = (options = {}) =>
  new AnalyticsService(
    {
      firebase: new FirebaseAnalyticsService(),
      facebook: new FacebookAnalyticsService(),
      gtm: new GTMAnalyticsService(),
    },
    options,
  );

describe('the event catalogue', () => {
  it('gives each logger a name of its own, also within the limit of app analytics', () => {
    const logEvent = jest.spyOn(analyticsService, 'logEvent').mockResolvedValue();
    // Answers every property with an empty list, so one input suits loggers that read quite
    // different fields.
    const anything = new Proxy({}, { get: () => [] });
    // These take the event's name from the caller or leave `logEvent` aside, so they have no
    // catalogue name to check.
    const generic = ['logEvent', 'logLogin', 'logSignup', 'logCampaignDetails', 'logAppOpen'];
    const loggers = Object.entries(analytics).filter(
      ([name, value]) => /^(log|click)/.test(name) && typeof value === 'function' && !generic.includes(name),
    );
    // These take a list or a first argument that is no record of properties.
    const inputs: Record<string, unknown[]> = {
      logCommunicationSubscriptionsChange: [[]],
      logVisitRecipeTab: ['ingredients', {}],
      logSearchTextQuerySuggestionClick: [{ query: 'a' }],
      logSearchTextQueryHistoryClick: [{ query: 'a' }],
      logShowSearchResults: [{ filters: {} }],
      logSearchAndFiltersResultsVisit: [{ filters: {} }],
    };
    // Nothing is awaited, so a logger has to reach `logEvent` before its first pause to be
    // counted. With `this` undefined, it must also work detached from `analytics`.
    for (const [name, logger] of loggers) Reflect.apply(logger, undefined, inputs[name] ?? [anything]);

    const names = logEvent.mock.calls.map(([name]) => name);
    expect(names).toHaveLength(loggers.length);
    expect(names.filter(name => !/^[a-z]+(_[a-z]+)*$/.test(name))).toEqual([]);
    // Names may run past 40 characters, but app analytics gets only the first 40, so two long
    // names must differ before that.
    expect(new Set(names.map(name => name.slice(0, 40))).size).toBe(names.length);
  });

  const filters = {
    singleChoices: '',
    singleChoicesCount: 0,
    multipleChoices: 'Abs',
    multipleChoicesCount: 1,
    coachChoices: '',
    coachChoicesCount: 0,
    totalChoicesCount: 1,
  };
  // `index % 10` keeps the leading number to one digit, so that all names are equally long. An
  // empty object under `kind` marks what the content is.
  const recommend = (count: number, kind: 'program' | 'downloadableFileAsset') =>
    Array.from({ length: count }, (_, index) => ({
      content: { id: `${kind}${index}`, name: `${index % 10} Full-body: burn and stretch for everybody`, [kind]: {} },
    }));

  // Each row holds the event name, the call, and the arguments expected after the name:
  // properties, then options if the logger passes any. Values may change on the way. A card id of
  // 120 characters becomes 97 and three dots, 100 in all; of twelve dates nine are listed, while
  // `datesCount` stays 12.
  it.each<[string, () => Promise<void>, Record<string, unknown>?, object?]>([
    ['leave_recommendation_form_results', () => analytics.logMySuggestionsFormResultsLeave(), undefined, {}],
    ['first_seen_my_space', () => analytics.logFirstSeenMySpace(), undefined, { logOnce: true }],
    ['visit_signup_form', () => analytics.logSignupFormVisit('password'), { authProvider: 'password' }],
    ['choose_social_signup', () => analytics.logChooseSignupAuthProvider('apple.com'), { authProvider: 'apple.com' }],
    ['visit_video', () => analytics.logVideoVisit({ videoName: 'Abs', categoryName: null }), { videoName: 'Abs' }, {}],
    [
      'qrn_session_done',
      () =>
        analytics.logSessionDone({
          sessionId: '3',
          sessionName: 'Legs',
          timeInSeconds: 0,
          programId: '1',
          programName: 'Strong',
        }),
      { programId: '1', programName: 'Strong', qrnSessionId: '3', qrnSessionName: 'Legs', qrnSessionTimeInSeconds: 0 },
      {},
    ],
    [
      'add_manual_active_time',
      () =>
        analytics.logAddManualActiveTime({
          activeTimeInSeconds: 60,
          kind: 'QRN',
          calendarDate: '2026-07-01',
          programId: '',
          sessionId: '3',
        }),
      { activeTimeInSeconds: 60, kind: 'QRN', calendarDate: '2026-07-01', qrnSessionId: '3' },
      {},
    ],
    [
      'click_body_areas_exercise',
      () => analytics.logClickBodyAreasExercise({ exerciseId: '1', exerciseName: 'Squat', previousIsCollapsed: true }),
      { exerciseId: '1', exerciseName: 'Squat', action: 'expand' },
      {},
    ],
    [
      'list_scroll',
      () => analytics.logListScroll({ listName: 'Abs', listType: 'category', pageName: 'training' }),
      { listName: 'Abs', listType: 'category', pageName: 'training' },
      { batchDelayMs: 500 },
    ],
    [
      'list_end_reached',
      () => analytics.logListEndReached({ listName: 'Abs', listType: 'category', paginated: false }),
      { listName: 'Abs', listType: 'category' },
      {},
    ],
    [
      'show_search_results',
      () => analytics.logShowSearchResults({ resultsCount: 2, type: 'VIDEO', query: ' ABS ', filters }),
      { resultsCount: 2, type: 'VIDEO', ...filters, query: 'abs' },
    ],
    [
      'plan_event',
      () => analytics.logPlanEvent({ eventType: 'PlannerVideoEvent', dates: [...'abcdefghijkl'] }),
      { eventType: 'PlannerVideoEvent', dates: 'a,b,c,d,e,f,g,h,i', datesCount: 12 },
    ],
    [
      'card_view_marketing_feed',
      () => analytics.logMarketingFeedCardView({ cardId: 'x'.repeat(120) }),
      { cardId: `${'x'.repeat(97)}...` },
      {},
    ],
    [
      'communication_subscriptions_change',
      () =>
        analytics.logCommunicationSubscriptionsChange([
          ['news', true],
          ['offers', false],
        ]),
      { news: 'true', offers: 'false' },
    ],
    [
      'recommendations',
      () => analytics.logRecommendations({ recommendations: recommend(3, 'program') }),
      {
        programCount: 3,
        programIds: 'program0,program1',
        programNames:
          '0Fullbodyburnandstretchforeverybo,1Fullbodyburnandstretchforeverybo,2Fullbodyburnandstretchforeverybo',
        dfaCount: 0,
        dfaIds: '',
        dfaNames: '',
      },
    ],
  ])('sends "%s" as the dashboards expect it', async (name, log, ...expected) => {
    const logEvent = jest.spyOn(analyticsService, 'logEvent').mockResolvedValue();
    await log();
    // The outer list proves a single call. Its length counts, so missing options differ from `{}`,
    // but `toEqual` takes an undefined property for an absent one.
    expect(logEvent.mock.calls).toEqual([[name, ...expected]]);
  });

  it('shortens the names of many recommendations to a letter each', async () => {
    const logEvent = jest.spyOn(analyticsService, 'logEvent').mockResolvedValue();
    await analytics.logRecommendations({ recommendations: recommend(150, 'downloadableFileAsset') });
    expect(logEvent.mock.calls[0][1]).toMatchObject({ programCount: 0, dfaCount: 150 });
    // 150 names of one character would take 299 with their commas; 199 is room for 100 of them,
    // while `dfaCount` keeps the full 150.
    expect(String(logEvent.mock.calls[0][1]?.dfaNames)).toHaveLength(199);
  });
});

describe('the service', () => {
  it('keeps calls until the flush, then sends them in order under the rules of each event', async () => {
    const service = createService({ enableQueue: true });
    void service.setUserId('me');
    void service.logEvent('first_seen_my_space', undefined, { logOnce: true });
    void service.logEvent('first_seen_my_space', undefined, { logOnce: true });
    for (let i = 0; i < 5; i++) void service.logEvent('list_scroll', { listName: 'Abs' }, { batchDelayMs: 500 });
    void service.setUserProperty('gender', null);
    expect(mockAppAnalytics).not.toHaveBeenCalled();

    await service.flushQueue();
    void service.logEvent('visit_training');
    // The second once-only event is gone, and the five scrolls are missing because their 500 ms
    // began only with the flush. An id or a property leaves two entries, a call of its own and an
    // event.
    expect(mockAppAnalytics.mock.calls).toEqual([
      ['id', 'me'],
      ['set_user_id', { userId: 'me' }],
      ['first_seen_my_space', undefined],
      ['properties', { gender: null }],
      ['set_user_property', {}],
      ['visit_training', undefined],
    ]);

    jest.advanceTimersByTime(500);
    expect(mockAppAnalytics).toHaveBeenLastCalledWith('list_scroll', { listName: 'Abs', batchCount: 5 });
  });

  it('sends each back end what it takes', async () => {
    jest.spyOn(console, 'warn').mockImplementation();
    const long = 'x'.repeat(101);
    const properties = { pageName: 'training', long, none: null, zero: 0, 'with-hyphen': 1 };
    const name = 'click_other_contents_recommendation_form_results';
    await createService().logEvent(name, properties);
    // The name has 48 characters and is cut after `_form`. The text of 101 characters is dropped,
    // the zero stays.
    expect(mockAppAnalytics.mock.calls).toEqual([
      [name.slice(0, 40), { pageName: 'TRAINING', zero: 0, 'with-hyphen': 1 }],
    ]);
    // Here the name and the long text stay whole, while the hyphen and the zero go. The null
    // reaches neither back end.
    expect(mockSocialEvents.mock.calls).toEqual([[name, { pageName: 'TRAINING', long, withhyphen: 1 }]]);

    const many = Object.fromEntries(Array.from({ length: 30 }, (_, index) => [`p${index}`, index]));
    await createService().logEvent('many', many);
    // Index 1, because both services share the mock, which already holds the call from above. Of
    // 30 properties 24 are kept.
    expect(Object.keys(mockSocialEvents.mock.calls[1][1])).toHaveLength(24);
  });

  it('lets no failure of a back end reach the caller or the other back end', async () => {
    mockSocialEvents.mockImplementation(() => {
      throw new Error('down');
    });
    await expect(createService().logEvent('visit_training')).resolves.toBeUndefined();
    expect(mockAppAnalytics).toHaveBeenCalledTimes(1);
  });

  it('shows testers what it sends, a burst of calls in one toast', async () => {
    const showInfo = jest.spyOn(toast, 'showInfo').mockImplementation();
    const service = createService({ getShouldShowLogsInToast: () => true });
    await service.logEvent('visit_training');
    await service.setUserProperty('gender', null);
    jest.advanceTimersByTime(200);
    expect(showInfo.mock.calls.map(([text]) => text)).toEqual(['[event] visit_training\n[prop] gender = null']);

    await service.logEvent('visit_video', { pageName: 'training' });
    // The clock stood at 200 when this line came. It is gathered until 400 and then waits out the
    // pause of 3000 ms, until 3400. These 2900 reach only 3100; the 300 below reach 3400.
    jest.advanceTimersByTime(2900);
    expect(showInfo).toHaveBeenCalledTimes(1);
    jest.advanceTimersByTime(300);
    expect(showInfo).toHaveBeenLastCalledWith('[event] visit_video {"pageName":"TRAINING"}', expect.anything());
  });
});

// The calls run while the table is built, so each row pairs a finished label with its text.
// `adaptLabelForAnalytics` removes accents and makes camel case, with a new word after a number:
// `20min` becomes `20Min`. Its limit cuts the result, so 5 leaves `creme`. Queries are trimmed,
// put in lower case and cut at 100; content names keep their case but lose spaces and punctuation.
it.each([
  [adaptLabelForAnalytics('Poulet rôti aux herbes', 30), 'pouletRotiAuxHerbes'],
  [adaptLabelForAnalytics("L'œuf: 20min fullBody", 30), 'loeuf20MinFullBody'],
  [adaptLabelForAnalytics('Crème brûlée', 5), 'creme'],
  [normalizeQuery('  Pasta SALAD  '), 'pasta salad'],
  [normalizeQuery('x'.repeat(150)), 'x'.repeat(100)],
  [normalizeContentName('Full body: 20-min burn'), 'Fullbody20minburn'],
  [normalizeContentName('Full body: 20-min burn', 5), 'Fullb'],
])('labels: %s', (label, expected) => {
  expect(label).toBe(expected);
});
