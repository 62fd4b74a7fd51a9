import { graphql } from '~/core/graphql';
import { BaseMeFragment } from '~/features/profile/documents';

export const GET_ME = graphql(`query myAppAccount { me { id ...BaseMe } }`, [BaseMeFragment]);

export const triggerPasswordChangeMutation = graphql(`mutation triggerPasswordChange { triggerPasswordChange }`);

export const updateUserLocaleMutation = graphql(`
  mutation UpdateUserLocale($userInput: UpdateUserInput!) {
    updateUser(updateUserData: $userInput) { id locale }
  }
`);
