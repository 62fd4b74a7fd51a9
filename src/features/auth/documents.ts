import { graphql } from '~/core/graphql';
import { APP_BASE_USER_FRAGMENT } from '~/features/user/documents';

/** Who has just signed in. The last field is for the recommendation pages, which find it in the cache. */
export const GET_ME = graphql(`query mySignInInfo { me { id ...BaseUser hasAnsweredRecommendationForm } }`, [
  APP_BASE_USER_FRAGMENT,
]);

export const validateEmailMutation = graphql(`
  mutation validateEmail($email: String!) { validateEmail(email: $email) { isValid } }
`);

export const createUserMutation = graphql(
  `mutation appCreateUser($userInput: CreateUserInput!) { createUser(createUserData: $userInput) { id ...BaseUser } }`,
  [APP_BASE_USER_FRAGMENT],
);

/** Never sent: it reads the cache's current user, and makes a new account the current one. */
export const CREATEDAT_QUERY = graphql(`query createdAt { me { __typename id createdAt } }`);

export const triggerPasswordResetMutation = graphql(`
  mutation triggerPasswordReset($email: EmailAddress!) { triggerPasswordReset(email: $email) }
`);
