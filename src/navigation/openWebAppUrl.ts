import { client } from '~/core/client/client';
import { env } from '~/core/env';
import { graphql } from '~/core/graphql';
import { identity } from '~/platform/identity';
import { checkAndOpenUrl } from './checkAndOpenUrl';

export const CREATE_CUSTOM_TOKEN = graphql(`mutation createCustomToken { createCustomToken }`);

/** Without a token the web app asks the user to sign in. The client reports why there is none. */
async function createCustomToken() {
  try {
    const { data } = await client.mutate({ mutation: CREATE_CUSTOM_TOKEN });
    return data?.createCustomToken;
  } catch {
    return undefined;
  }
}

/** The address of a page of the web app, which may sign the user in there. The path may begin with a slash. */
export async function getWebAppUrl(path: string, withAuthentication: boolean) {
  const token = withAuthentication && identity.currentUser && (await createCustomToken());
  return token
    ? `${env.WEB_URL}/loginWithCustomToken?redirectTo=${encodeURIComponent(path)}&token=${token}`
    : `${env.WEB_URL}/${path.replace(/^\//, '')}`;
}

export const openWebAppUrl = async (path: string, withAuthentication: boolean) =>
  checkAndOpenUrl(await getWebAppUrl(path, withAuthentication));
