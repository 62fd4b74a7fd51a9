import { useEffect, useState } from 'react';
import { AppState } from 'react-native';
import { logUserId } from '~/analytics/logHooks/useLogUserId';
import { recordSilently } from '~/core/errors/recordSilently';
import { i18n } from '~/core/translations/i18n';
import { consentPlatform } from '~/platform/consentPlatform';
import { env } from '~/platform/env';
import { identity } from '~/platform/identity';
import { hideLaunchScreen } from '~/platform/launchScreen';
import { handleConsents } from './handleConsents';
import { adjustAnalyticsService } from './vendorConsentHandlers';

function toError(payload: unknown) {
  if (payload instanceof Error) return payload;
  return new Error(typeof payload === 'string' ? payload : JSON.stringify(payload));
}

async function waitUntilActive() {
  if (AppState.currentState === 'active') return;
  await new Promise<void>(resolve => {
    const subscription = AppState.addEventListener('change', state => {
      if (state !== 'active') return;
      subscription.remove();
      resolve();
    });
  });
}

/** An Android app can be started before it has a screen. The platform then has to be started again. */
async function initialize() {
  try {
    await consentPlatform.initialize(env.DIDOMI_API_KEY);
  } catch (error) {
    if (!(error instanceof Error) || error.message !== 'No activity present') throw error;
    await waitUntilActive();
    await consentPlatform.initialize(env.DIDOMI_API_KEY);
  }
}

/** Gives true when the choices are known and applied, false while the notice waits for them. */
async function applyOrAsk() {
  await consentPlatform.setLanguage(i18n.locale).catch(recordSilently('Setting didomi language'));
  await consentPlatform.showNoticeIfDue();
  if (await consentPlatform.shouldUserStatusBeCollected()) {
    hideLaunchScreen();
    return false;
  }
  await handleConsents();
  return true;
}

/** Applies the choices now and at each change. Whatever fails opens the gate: consent must not keep the app closed. */
function startConsentFlow(openGate: () => void) {
  const openAndRecord = (context: string) => (error: unknown) => {
    openGate();
    recordSilently(context)(error);
  };

  const removeErrorListener = consentPlatform.onError(error => {
    openGate();
    console.warn('Didomi error', error);
  });
  const removeChangeListener = consentPlatform.onConsentChanged(() => {
    handleConsents()
      .then(hasRun => {
        if (!hasRun) return;
        openGate();
        // A service that was just switched on hasn't heard yet who the user is.
        if (identity.currentUser) logUserId(identity.currentUser);
      })
      .catch(openAndRecord('Didomi consent change'));
  });
  consentPlatform
    .whenReady()
    .then(applyOrAsk)
    .then(isSettled => isSettled && openGate())
    .catch(openAndRecord('Didomi ready'));
  void consentPlatform
    .whenInitializationFails()
    .then(payload => openAndRecord('Didomi initialization')(toError(payload)));
  initialize().catch(openAndRecord('Didomi initialization promise'));

  return () => {
    adjustAnalyticsService.shutdown();
    removeErrorListener();
    removeChangeListener();
  };
}

/** The start waits while `isConsenting`. It ends once, and the flow goes on applying later choices. */
export function useGDPRConsent({ skip }: { skip: boolean }) {
  const [isConsenting, setIsConsenting] = useState(true);

  useEffect(() => (skip ? undefined : startConsentFlow(() => setIsConsenting(false))), [skip]);

  return { isConsenting };
}
