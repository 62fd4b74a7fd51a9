import { graphql } from '~/core/graphql';

export const updateUserMutation = graphql(`
  mutation UpdateUserApp($userInput: UpdateUserInput!) {
    updateUser(updateUserData: $userInput) { id firstName gender }
  }
`);
