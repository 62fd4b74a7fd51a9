import { createAccount } from '../accounts';
import { backendUrl, identityUrl } from '../openApp';
import type { Os } from './openPhone';
import { openPhoneSignedIn } from './openPhoneSignedIn';

async function post(address: string, body: object, headers?: Record<string, string>) {
  const answer = await fetch(address, {
    method: 'POST',
    headers: { 'content-type': 'application/json', ...headers },
    body: JSON.stringify(body),
  });
  return answer.json();
}

/** Asks the server itself, past all that a phone keeps. */
async function getTrainedSeconds({ email, password }: { email: string; password: string }): Promise<number> {
  const signIn = `${identityUrl}/identitytoolkit.googleapis.com/v1/accounts:signInWithPassword?key=local`;
  const { idToken } = await post(signIn, { email, password, returnSecureToken: true });
  const query = '{ allTimeActivity { activeTimeInSeconds } }';
  const { data } = await post(`${backendUrl}/graphql`, { query }, { authorization: `Bearer ${idToken}` });
  return data.allTimeActivity.activeTimeInSeconds;
}

it.each<Os>(['android', 'ios'])('counts every minute once on %s, wherever the app is killed', async os => {
  const account = await createAccount();
  const phone = await openPhoneSignedIn(os, account);

  /** A little more than 1000 seconds in all: what the journey itself takes comes on top. */
  async function train(seconds: number) {
    await phone.open('player/page/TRAINING/category/content/VIDEO-morning-yoga');
    await phone.press('Play');
    await phone.tellFromPage(
      { type: 'pageLoaded' },
      { type: 'onLoadedMetadata', payload: { currentTime: 0, duration: 900, volume: 1 } },
      { type: 'play', payload: { currentTime: 0 } },
    );
    // Until the app has drawn that it plays.
    await phone.waitUntilQuiet();
    phone.skip(seconds);
  }

  async function waitUntilCounted(seconds: number) {
    while ((await getTrainedSeconds(account)) < seconds) await new Promise(resolve => setTimeout(resolve, 200));
  }

  async function restart() {
    phone.restart();
    await phone.see('Profile');
    await phone.waitUntilQuiet();
  }

  // While it plays.
  await train(200);
  await phone.waitUntilKept('"activeTime":2');
  await restart();

  // After the user has left, with no timer running and the request without an answer.
  await train(300);
  phone.setNetwork('loses answers');
  phone.leave();
  await waitUntilCounted(500);
  await phone.waitUntilKept('"seconds":3');
  phone.setNetwork('works');
  await restart();

  // The same without a network.
  await train(500);
  phone.setNetwork('is cut');
  phone.leave();
  await phone.waitUntilKept('"seconds":5');
  phone.setNetwork('works');
  await restart();
  await waitUntilCounted(1000);
  await restart();
  expect(await getTrainedSeconds(account)).toBeLessThan(1100);
});
