/*
 * Gathers playback switches, support details to copy, and buttons that refresh the remote config
 * or reset the storage. Three of the switches live in the Redux store; the one for the test video
 * lives on the shared `env` object, with a copy in component state. Opening the page can have
 * effects of its own: the link's params may change test groups, and the header gets its own back
 * button if there is no page to return to.
 */
import { useEffect, useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import styled, { ThemeProvider } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { LeftArrowIcon } from '~/app/atoms/icons/interfaceIcons';
import { Page as AppPage } from '~/app/atoms/Page/Page';
import { PageScrollView } from '~/app/atoms/PageScrollView/PageScrollView';
import { WhenFocusedStatusBar } from '~/app/atoms/WhenFocusedStatusBar/WhenFocusedStatusBar';
import { handleError } from '~/core/errors/handleError';
import { recordSilently } from '~/core/errors/recordSilently';
import { toast } from '~/core/errors/toast';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import {
  toggleUseCustomHLS,
  toggleUseForceChromecastMP4,
  toggleUseVideoContain,
  useCustomHLSSelector,
  useForceChromecastMP4Selector,
  useVideoContainSelector,
} from '~/core/localSettings/localSettingsSlice';
import { refreshLocalConfig } from '~/core/remoteConfig/refreshLocalConfig';
import { lightTheme } from '~/core/theme/lightTheme';
import { CheatCodes } from '~/features/developerTools/CheatCodes';
import { clearStorageAndRestart } from '~/features/developerTools/clearStorageAndRestart';
import { SwitchRow } from '~/features/developerTools/SwitchRow';
import { setInTestGroup } from '~/features/developerTools/testGroups';
import type { ScreenProps } from '~/navigation/routes';
import { copyText } from '~/platform/clipboard';
import { env } from '~/platform/env';
import { os } from '~/platform/os';
import { remoteConfiguration } from '~/platform/remoteConfiguration';
import { useSupportInfo } from './useSupportInfo';

const TEN_SECONDS = 10_000;

/** For support and developers: in every theme plain and light, and always in English. */
export function DebugPage({ route, navigation }: ScreenProps<'Debug'>) {
  useWayOut(navigation);
  useTestGroups(route.params);
  const dispatch = useDispatch();
  const useCustomHLS = useSelector(useCustomHLSSelector);
  const useVideoContain = useSelector(useVideoContainSelector);
  const useForceChromecastMP4 = useSelector(useForceChromecastMP4Selector);
  // React doesn't notice changes to `env`, so this copy is what makes the switch redraw. It is
  // read from `env` only when the page mounts.
  const [useDebugVideo, setUseDebugVideo] = useState(!!env.USE_DEBUG_VIDEO);
  const supportInfo = useSupportInfo();
  // The failure is caught inside the callback, so a refresh without a connection is recorded
  // instead of rejecting.
  const [refreshConfig, isRefreshingConfig] = useLoadingCallback(() =>
    refreshRemoteConfig().catch(recordSilently('Refreshing remote config')),
  );

  function toggleDebugVideo() {
    // `env` is written first and the state is then taken from it, so the switch shows what `env`
    // really holds.
    env.USE_DEBUG_VIDEO = !useDebugVideo;
    setUseDebugVideo(env.USE_DEBUG_VIDEO);
  }

  async function copySupportInfo() {
    // `JSON.stringify` leaves out undefined values, so a detail that the page lists as "Unknown"
    // is absent from the copied text. The support info is spread last and would win if it shared a
    // key with a switch.
    const switches = { useCustomHLS, useVideoContain, useForceChromecastMP4, useDebugVideo };
    // `copy` deals with its own failure and gives false, so only the success is announced here.
    const isCopied = await copy(JSON.stringify({ ...switches, ...supportInfo }, null, 2));
    if (isCopied) toast.showSuccess('Copied');
  }

  // The provider has to stand around `Page` too, whose background colour is read from the theme.
  return (
    <ThemeProvider theme={lightTheme}>
      <Page>
        <WhenFocusedStatusBar barStyle={lightTheme.barStyle} />
        <PageScrollView>
          <Content>
            {env.FEATURE_FLAG_CHEAT_CODES && <CheatCodes />}
            <View>
              {os === 'android' && (
                <>
                  <SwitchRow
                    label="Enable custom video streaming"
                    isOn={useCustomHLS}
                    onToggle={() => dispatch(toggleUseCustomHLS())}
                  />
                  <SwitchRow
                    label="Enable contained video size"
                    isOn={useVideoContain}
                    onToggle={() => dispatch(toggleUseVideoContain())}
                  />
                </>
              )}
              <SwitchRow
                label="Force mp4 for Chromecast"
                isOn={useForceChromecastMP4}
                onToggle={() => dispatch(toggleUseForceChromecastMP4())}
              />
              <SwitchRow
                label="Enable test video"
                isOn={useDebugVideo}
                onToggle={toggleDebugVideo}
                disabled={!env.remoteConfig.DEBUG_VIDEO}
              />
            </View>
            <View>
              {Object.entries(supportInfo).map(([label, value = 'Unknown']) => (
                <InfoRow key={label} label={`${label}: `} value={value} />
              ))}
            </View>
            <AppButton title="Copy support info" onPress={copySupportInfo} />
            <AppButton outline title="Refresh remote config" loading={isRefreshingConfig} onPress={refreshConfig} />
            <AppButton
              variant="destructive"
              title="Reset local app storage and restart"
              onPress={clearStorageAndRestart}
            />
          </Content>
        </PageScrollView>
      </Page>
    </ThemeProvider>
  );
}

/**
 * A press copies the bare value without its label; for a missing detail that is the word
 * "Unknown".
 */
const InfoRow = ({ label, value }: { label: string; value: string }) => (
  <AppPressable onPress={() => copy(value)}>
    <AppText>
      <Label>{label}</Label>
      {value}
    </AppText>
  </AppPressable>
);

/** The header leads back by itself, but whoever has come by a link without being signed in has nothing to go back to. */
function useWayOut(navigation: ScreenProps<'Debug'>['navigation']) {
  // A layout effect runs before the screen is painted, so the header doesn't first appear without
  // its button.
  useLayoutEffect(() => {
    if (navigation.canGoBack()) return;
    // Resetting replaces the whole history, so the debug page isn't left behind as something to go
    // back to.
    const leave = () => navigation.reset({ index: 0, routes: [{ name: 'UnauthenticatedSwitch' }] });
    // The navigator draws the header outside this page's `ThemeProvider`, so the padding is taken
    // from `lightTheme` directly.
    navigation.setOptions({
      headerLeftContainerStyle: { paddingLeft: lightTheme.margins.x4 },
      headerLeft: () => (
        <IconButton variant="secondary" accessibilityLabel="Back" onPress={leave}>
          {({ color }) => <LeftArrowIcon size={16} color={color} />}
        </IconButton>
      ),
    });
  }, [navigation]);
}

/** A link can put its reader into a test group or take them out of one. */
function useTestGroups({
  optInTestGroup,
  optInBetaTest,
  optOutTestGroup,
}: ScreenProps<'Debug'>['route']['params'] = {}) {
  // A named group wins over the beta test: `abc` gives `test_abc`, whatever `optInBetaTest` holds.
  // With `optInBetaTest` alone the name is `beta_test`, and with neither it is empty or undefined
  // and nothing is marked.
  const optInName = optInTestGroup ? `test_${optInTestGroup}` : optInBetaTest && 'beta_test';
  // Depends on the name alone, so a re-render doesn't mark the user again, while a link with
  // another name does.
  useEffect(() => {
    if (optInName) setInTestGroup(optInName, true);
  }, [optInName]);
  // No prefix is added here, so a link that undoes the opt-in with `abc` has to name `test_abc`.
  // If a link has both params, the opt-in runs first.
  useEffect(() => {
    if (optOutTestGroup) setInTestGroup(optOutTestGroup, false);
  }, [optOutTestGroup]);
}

/**
 * The order matters: what was fetched is activated before the local config is refreshed. If a step
 * rejects, the later ones don't run and the error reaches the caller, which catches it.
 */
async function refreshRemoteConfig() {
  await remoteConfiguration.fetch(TEN_SECONDS);
  await remoteConfiguration.activate();
  refreshLocalConfig();
}

/**
 * Turns a failed copy into false once the error is handled, so a row can ignore the promise and
 * the button can ask whether it worked.
 */
async function copy(text: string) {
  try {
    await copyText(text);
    return true;
  } catch (error) {
    handleError({ record: { error, context: 'Copying support info' } });
    return false;
  }
}

/**
 * Fills a phone's width, but stops at 600 and is centred beyond that: on a screen 800 wide, 100
 * stay free on each side.
 */
const Content = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  width: 100%;
  max-width: 600px;
  align-self: center;
  padding: ${({ theme }) => theme.margins.x4}px;
`;

const Label = styled(AppText)`
  font-weight: ${({ theme }) => theme.fontWeights.bold};
`;

const Page = styled(AppPage)`
  background-color: ${({ theme }) => theme.colors.background.card};
`;
