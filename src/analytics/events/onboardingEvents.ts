/*
 * Logs the way of a new user from the slides through signup and the recommendation form to its
 * results. Most events come from the builders in `event`; those whose name depends on the input,
 * or which need several calls or a summary, go to the service directly.
 */
import { normalizeContentName } from '~/analytics/labels';
import { analyticsService } from '~/analytics/service';
import { authProvider, event, eventOf, flag, number, oneOf, optional, optionalText, text } from './event';

/**
 * Taken from the converter, so that the list of providers is kept in one place.
 */
type AuthProvider = Parameters<typeof authProvider>[0];

type AuthorizationStatus = 'authorized' | 'provisional' | 'ephemeral' | 'denied' | 'not_determined';

type Recommendation = {
  content: { id: string; name: string; program?: object | null; downloadableFileAsset?: object | null };
};

/**
 * Kept outside the exported object because it is one of the three calls that make up
 * `logSignUpSuccess`. The flag is sent as the text "true" or "false".
 */
const logSignupSuccess = event('signup_success', { authProvider, isNewsletterActivated: flag });

/** The number of contents, the ids of two, and the names, shortened so that all together fit into one property. */
function summarize(contents: Recommendation['content'][]) {
  // Three contents leave 33 characters for each name, fifty leave 2. Above a hundred the division
  // would give 0, so one character is the least, and only the first hundred names are used. With
  // no contents the length is infinite but goes unused, and both texts are empty.
  const nameLength = Math.max(1, Math.floor(100 / contents.length));
  return {
    count: contents.length,
    ids: contents
      .slice(0, 2)
      .map(({ id }) => id)
      .join(','),
    names: contents
      .slice(0, 100)
      .map(({ name }) => normalizeContentName(name, nameLength))
      .join(','),
  };
}

/** From the first slides to the first recommendations. */
export const onboardingEvents = {
  logPresentationCarouselGoToSlide: event('go_to_presentation_carousel_slide', { slideIndex: number }),
  logPresentationCarouselSkipAutomatically: event('skip_automatically_presentation_carousel'),

  // Email has an event of its own, and all other providers share one, told apart by the property.
  logChooseSignupAuthProvider: (provider: AuthProvider) =>
    analyticsService.logEvent(provider === 'password' ? 'choose_email_signup' : 'choose_social_signup', {
      authProvider: provider,
    }),
  logSignUpSuccess: async (properties: { authProvider: AuthProvider; isNewsletterActivated: boolean }) => {
    // All three start together. If one fails, the caller gets its error, but the others are not
    // stopped.
    await Promise.all([
      analyticsService.logSignup({ method: properties.authProvider }),
      logSignupSuccess(properties),
      analyticsService.setUserProperty('signup_time', String(Date.now())),
    ]);
  },
  logLoginWithoutAccount: eventOf('login_without_account', 'authProvider', authProvider),
  logTriggerResetPassword: event('trigger_reset_password'),

  logWelcomeVideoSkip: event('skip_welcome_video', { type: text, completionRate: optional(number) }),
  logWelcomeVideoSkipAutomatically: event('skip_automatically_welcome_video', {
    type: text,
    reason: oneOf<'video-error' | 'no-video'>(),
  }),
  logPushNotificationsSkipOrActivate: event('press_push_notifications_page_cta', {
    action: oneOf<'later-button' | 'activate-button'>(),
  }),
  logGoToPushNotificationsNextPage: eventOf(
    'go_to_push_notifications_next_page',
    'authorizationStatus',
    optional(oneOf<AuthorizationStatus>()),
  ),
  logClickSkipUserDiscoverySourceForm: event('click_skip_user_discovery_source_form'),

  logRecommendationFormIntroContinueToForm: event('recommendation_form_intro_continue'),
  logRecommendationFormIntroSkip: event('recommendation_form_intro_skip'),
  logMySuggestionsFormSkipped: event('skip_recommendation_form', { fromStep: text }),
  /** Given the answers by question, both as labels. */
  logMySuggestionsFormChoices: ({ responses }: { responses: Record<`choice_${string}`, string> }) =>
    analyticsService.logEvent('fill_recommendation_form', responses),
  // With three programs a, b and c, `programCount` is 3 while `programIds` is "a,b": the count
  // covers all of them, the ids just two. A group without contents is still sent, with the count 0
  // and empty texts.
  logRecommendations: ({ recommendations }: { recommendations: Recommendation[] }) => {
    const contents = recommendations.map(({ content }) => content);
    const programs = summarize(contents.filter(({ program }) => program));
    // A content with both a program and a file counts as a program only, so none is counted twice.
    // One with neither appears in no group.
    const files = summarize(contents.filter(content => !content.program && content.downloadableFileAsset));
    return analyticsService.logEvent('recommendations', {
      programCount: programs.count,
      programIds: programs.ids,
      programNames: programs.names,
      dfaCount: files.count,
      dfaIds: files.ids,
      dfaNames: files.names,
    });
  },
  logSkipMySuggestionsFormResults: event('skip_recommendation_form_results'),
  logClickOtherContentsMySuggestionsFormResults: event('click_other_contents_recommendation_form_results', {
    contentType: oneOf<'program'>(),
  }),
  logResetMyRecommendations: event('reset_my_recommendations', { reason: optionalText }),
  logResetMyRecommendedSubsequentPrograms: event('reset_my_recommended_subsequent_programs'),
};
