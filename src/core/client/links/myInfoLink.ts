/*
 * Passes operations on and reads answers on their way back: a `me` of type `User` gives the id for
 * `MyId` and, where the language differs, a call of `onLocaleChange`.
 */
import { ApolloLink } from '@apollo/client/link';
import { tap } from 'rxjs';
import { recordSilently } from '~/core/errors/recordSilently';
import type { Locale } from '~/core/schemaEnums';
import { getLocale, isValidLocale } from '~/core/translations/locale';
import { MyId } from '../myId';

type MyInfoOptions = { onLocaleChange: (locale: Locale) => Promise<void> };

/** Keeps the signed-in user's id and language in step with the server's answers. */
export function getMyInfoLink({ onLocaleChange }: MyInfoOptions) {
  function readMyInfo({ data }: ApolloLink.Result) {
    const me = data?.me;
    if (me?.__typename !== 'User' || !me.id) return;
    MyId.set(me.id);
    // Without the comparison, each answer with a `me` would start the same change again.
    if (!isValidLocale(me.locale) || me.locale === getLocale()) return;
    onLocaleChange(me.locale).catch(recordSilently('onLocaleChange'));
  }

  return new ApolloLink((operation, forward) => {
    // Before sending, so the id is gone even when the logout fails.
    if (operation.operationName === 'logout') MyId.set(undefined);
    return forward(operation).pipe(tap(readMyInfo));
  });
}
