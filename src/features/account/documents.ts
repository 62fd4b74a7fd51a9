import { BaseTranslationFragment } from '~/core/fragments';
import { graphql } from '~/core/graphql';
import { BaseMeFragment } from '~/features/profile/documents';

/** With the language: the app learns of its change this way, too, when that got no answer. */
export const GET_ME = graphql(`query myAppAccount { me { id locale ...BaseMe } }`, [BaseMeFragment]);

export const triggerPasswordChangeMutation = graphql(`mutation triggerPasswordChange { triggerPasswordChange }`);

export const updateUserLocaleMutation = graphql(`
  mutation UpdateUserLocale($userInput: UpdateUserInput!) {
    updateUser(updateUserData: $userInput) { id locale }
  }
`);

export const REQUEST_MY_DELETION = graphql(`mutation requestMyDeletion { requestMyDeletion { success } }`);

export const GET_MY_COMMUNICATION_PREFERENCES = graphql(
  `query getMyCommunicationPreferences {
    me {
      id
      email
      isEmailValid
      isEmailVerified
      communicationSubscriptions {
        availableSubscriptions { id ref channel isSubscribed isGlobal label { id ...BaseTranslation } }
      }
    }
  }`,
  [BaseTranslationFragment],
);

export const CHANGE_COMMUNICATION_SUBSCRIPTIONS = graphql(`
  mutation changeCommunicationSubscriptions($input: ChangeCommunicationSubscriptionsInput!) {
    changeCommunicationSubscriptions(input: $input) { changedSubscriptions { id ref isSubscribed } }
  }
`);

export const ON_EMAIL_VERIFICATION = graphql(`
  mutation onEmailVerification { onEmailVerification { user { id isEmailVerified } } }
`);

export const TRIGGER_EMAIL_VERIFICATION = graphql(`
  mutation triggerEmailVerification($input: TriggerEmailVerificationInput) {
    triggerEmailVerification(input: $input) { user { id email } }
  }
`);
