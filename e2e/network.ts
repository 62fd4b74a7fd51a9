import type { BrowserContext, Route } from 'playwright-core';
import { appUrl, backendUrl } from './openApp';

/*
 * What goes wrong between one phone and its services. (The back end's own faults would hit the journeys beside this one
 * too.)
 */

const api = `${backendUrl}/graphql`;

/** Only the app itself still loads. Gives the function that brings the network back. */
export async function cutNetwork(context: BrowserContext) {
  const isOutside = (url: URL) => url.origin !== appUrl;
  await context.route(isOutside, route => route.abort('internetdisconnected'));
  return () => context.unroute(isOutside);
}

/** The API answers with status 500 and nothing else. Gives the function that repairs it. */
export async function breakApi(context: BrowserContext) {
  await context.route(api, route => route.fulfill({ status: 500 }));
  return () => context.unroute(api);
}

/** From now on nothing but the given operation gets an answer. */
export async function answerOnly(context: BrowserContext, operation: string) {
  await context.route(api, route => {
    if (route.request().postData()?.includes(operation)) return route.continue();
  });
}

function expire(token = '') {
  const [header, claims = '', signature] = token.split('.');
  const expired = { ...JSON.parse(Buffer.from(claims, 'base64url').toString()), exp: 1 };
  return [header, Buffer.from(JSON.stringify(expired)).toString('base64url'), signature].join('.');
}

/** The API finds the identity token of the next request expired, or of each one with the given operation. */
export async function expireTokens(context: BrowserContext, operation?: string) {
  const sendExpired = async (route: Route) => {
    const headers = route.request().headers();
    if (operation && !route.request().postData()?.includes(operation)) return route.continue();
    await route.continue({ headers: { ...headers, authorization: expire(headers.authorization) } });
  };
  await context.route(api, sendExpired, operation ? {} : { times: 1 });
}
