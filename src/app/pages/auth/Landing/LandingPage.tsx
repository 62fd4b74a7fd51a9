import { useLingui } from '@lingui/react';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { Loading } from '~/app/atoms/Loading/Loading';
import { Page } from '~/app/atoms/Page/Page';
import { WhenFocusedStatusBar } from '~/app/atoms/WhenFocusedStatusBar/WhenFocusedStatusBar';
import { useSetting } from '~/core/hooks/useSetting';
import { SettingName } from '~/core/schemaEnums';
import { colorPalette } from '~/core/theme/baseTheme';
import { CheatCodesButton } from '~/features/developerTools/CheatCodesButton';
import { hasDownloadedVideosSelector } from '~/features/video/downloads/videoDownloadSlice';
import type { ScreenProps } from '~/navigation/routes';
import { LandingHeader } from './LandingHeader';
import { LandingPicture } from './LandingPicture';

/** Welcomes whoever isn't signed in. */
export function LandingPage({ navigation }: ScreenProps<'Landing'>) {
  const { i18n } = useLingui();
  const { bottom } = useSafeAreaInsets();
  const { setting, loading } = useSetting(SettingName.LandingpageImage, { context: { ignoreNetworkError: true } });
  const hasOfflineVideos = useSelector(hasDownloadedVideosSelector);

  if (loading && !setting) return <Loading />;
  return (
    <Page>
      <WhenFocusedStatusBar barStyle="light-content" />
      <LandingPicture setting={setting} />
      <LinearGradient
        colors={[colorPalette.transparentDarkGrey, colorPalette.transparentDarkGrey, colorPalette.darkGrey]}
        locations={[0, 0.8, 1]}
        style={StyleSheet.absoluteFill}
      />
      <LandingHeader />
      <DeveloperButton>
        <CheatCodesButton />
      </DeveloperButton>
      <Buttons $bottom={bottom}>
        <AppButton variant="overMedia" title={i18n._('SignIn')} onPress={() => navigation.navigate('Auth')} />
        {hasOfflineVideos && (
          <AppButton
            variant="overMedia"
            outline
            title={i18n._('Offline mode')}
            onPress={() => navigation.navigate('OfflineVideos', { isActuallyOffline: true })}
          />
        )}
      </Buttons>
    </Page>
  );
}

const DeveloperButton = styled.View`
  position: absolute;
  top: 40px;
  left: 10px;
`;

const Buttons = styled.View<{ $bottom: number }>`
  gap: ${({ theme }) => theme.margins.x2}px;
  margin-top: auto;
  padding: ${({ theme }) => theme.margins.x4}px;
  padding-bottom: ${({ theme, $bottom }) => $bottom + theme.margins.x4}px;
`;
