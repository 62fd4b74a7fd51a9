import type { DefaultContext } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { getGraphQLSpecificErrors } from '~/core/errors/errorCatalogue';
import { toast } from '~/core/errors/toast';
import { isHandledByCaller, isIncompatibleVersion, isUnauthorised } from './serverErrors';

/** Tells the user of a refusal that `handleErrors` leaves to callers, unless this one has words of its own. */
export function tellRefusal(error: unknown, { silentErrorHandling, alreadyHandledErrors }: DefaultContext = {}) {
  if (silentErrorHandling || !CombinedGraphQLErrors.is(error)) return;
  const { errors } = error;
  // Those have been told, whatever they say.
  if (errors.some(isUnauthorised) || errors.some(isIncompatibleVersion)) return;
  const texts = getGraphQLSpecificErrors();
  const refusal = errors.find(({ message }) => Object.hasOwn(texts, message));
  if (refusal && !isHandledByCaller(refusal, alreadyHandledErrors)) toast.showError(texts[refusal.message]);
}
