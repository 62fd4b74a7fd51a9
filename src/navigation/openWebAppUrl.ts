import { client } from '~/core/client/client';
import { sendChange } from '~/core/client/sendChange';
import { graphql } from '~/core/graphql';
import { env } from '~/platform/env';
import { identity } from '~/platform/identity';
import { checkAndOpenUrl } from './checkAndOpenUrl';

export const CREATE_CUSTOM_TOKEN = graphql(`mutation createCustomToken { createCustomToken }`);

/** The address of a page of the web app, which signs the user in there or asks them to. The path may begin with a slash. */
export async function getWebAppUrl(path: string, withAuthentication: boolean) {
  const { data } =
    withAuthentication && identity.currentUser ? await sendChange(client, CREATE_CUSTOM_TOKEN, undefined) : {};
  const token = data?.createCustomToken;
  return token
    ? `${env.WEB_URL}/loginWithCustomToken?redirectTo=${encodeURIComponent(path)}&token=${token}`
    : `${env.WEB_URL}/${path.replace(/^\//, '')}`;
}

export const openWebAppUrl = async (path: string, withAuthentication: boolean) =>
  checkAndOpenUrl(await getWebAppUrl(path, withAuthentication));
