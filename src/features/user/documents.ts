import { graphql } from '~/core/graphql';

/** What the app knows of the signed-in user everywhere. */
export const APP_BASE_USER_FRAGMENT = graphql(`
  fragment BaseUser on User { id firstName gender createdAt locale }
`);

/** Who the identity that the device remembers is, and how far their onboarding is. */
export const GET_MY_INFO_FOR_APP_NAVIGATION_REDIRECTION = graphql(
  `query myInfoForAppNavigationRedirection {
    me { id ...BaseUser profilePicture { id } hasAnsweredRecommendationForm }
  }`,
  [APP_BASE_USER_FRAGMENT],
);

export const logoutMutation = graphql(`mutation logout { logout { success } }`);
