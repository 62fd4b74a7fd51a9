import { useLingui } from '@lingui/react';
import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Loader } from '~/app/atoms/Loader/Loader';
import { ModalCloseButton } from '~/app/atoms/Modal/ModalCloseButton';
import { recordSilently } from '~/core/errors/recordSilently';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { i18n } from '~/core/translations/i18n';
import { userSelector } from '~/features/user/userSlice';
import { setCurrentPlayingVideo } from '~/features/video/videoPlayerSlice';
import { openStoryCamera, useThirdPartyAppInstallCheckContext } from './instagram';
import { ShareInstagramButton } from './ShareInstagramButton';
import { savePreviewsAndOpenInstagram } from './savePreviews';
import type { PreviewType, useAchievementPreviews } from './useAchievementPreviews';

type StepProps = { previewType: PreviewType; hide: () => void };

type CongratulationProps = StepProps & {
  /** The content's name. */
  description?: string;
  shareDefaultLink?: (() => unknown) | null;
  isShareDefaultLinkLoading?: boolean;
  onPressInstagram: () => void;
};

/** First the user is congratulated. */
export function ShareVideoContent({
  previewType,
  hide,
  description,
  shareDefaultLink,
  isShareDefaultLinkLoading,
  onPressInstagram,
}: CongratulationProps) {
  const { i18n } = useLingui();
  const dispatch = useDispatch();
  const firstName = useSelector(userSelector)?.firstName;
  const { isInstagramAppInstalled, isInstagramAppCheckLoading } = useThirdPartyAppInstallCheckContext();

  function goOn() {
    dispatch(setCurrentPlayingVideo(null));
    onPressInstagram();
  }
  return (
    <Step title={firstName ? `${i18n._('Bravo')} ${i18n._('{0}!', { 0: firstName })}` : i18n._('Bravo!')} hide={hide}>
      {description && (
        <Texts>
          <Description>{i18n._('You have validated')}</Description>
          <ContentName>{description}</ContentName>
        </Texts>
      )}
      {isInstagramAppInstalled && <ShareInstagramButton shareType={previewType} onPress={goOn} />}
      {!isInstagramAppInstalled && !isInstagramAppCheckLoading && shareDefaultLink && (
        <AppButton title={i18n._('Share')} loading={isShareDefaultLinkLoading} onPress={shareDefaultLink} />
      )}
    </Step>
  );
}

type RedirectProps = StepProps & {
  isVisible: boolean;
  previews: Omit<ReturnType<typeof useAchievementPreviews>, 'shotsRef'>;
};

/** Then pictures are taken, which the other app can't take itself. */
export function ShareRedirectContent({ previewType, hide, isVisible, previews }: RedirectProps) {
  const { i18n } = useLingui();
  const { previewUrls, isPreviewLoading, generatePreviewUrls } = previews;
  const generate = useEffectEvent(generatePreviewUrls);
  useEffect(() => {
    if (isVisible) void generate();
  }, [isVisible]);

  const [save, isSaving] = useLoadingCallback(async () => {
    void analytics.logSavePreviewToShareClick({ shareType: previewType });
    if (await savePreviewsAndOpenInstagram(previewUrls)) hide();
  });
  function skip() {
    void analytics.logSkipSavePreviewToShareClick({ shareType: previewType });
    openStoryCamera().catch(recordSilently('Opening the story camera'));
    hide();
  }

  return (
    <Step title={i18n._("You'll be redirected to Instagram")} hide={hide}>
      {isPreviewLoading ? <Loader /> : <Previews urls={previewUrls} previewType={previewType} />}
      <AppButton
        title={i18n._('Save a capture')}
        loading={isSaving}
        disabled={previewUrls.length === 0}
        onPress={save}
      />
      <AppButton outline title={i18n._('Do not save')} disabled={isSaving} onPress={skip} />
    </Step>
  );
}

function Previews({ urls, previewType }: { urls: string[]; previewType: PreviewType }) {
  if (urls.length === 0) return null;
  return (
    <Texts>
      {urls.length === 1 && <Preview source={urls[0]} contentFit="contain" />}
      <Description>{getPreviewsText(urls.length, previewType)}</Description>
    </Texts>
  );
}

const getNames = (): Record<PreviewType, string> => ({
  video: i18n._('this video'),
  session: i18n._('the thumbnail of this session'),
  recipe: i18n._('this recipe'),
  velkari: i18n._('this velkari card'),
});

function getPreviewsText(count: number, previewType: PreviewType) {
  if (count === 1) {
    return i18n._('Save a capture of {0} to import it into your story 💪', { 0: getNames()[previewType] });
  }
  return previewType === 'session'
    ? i18n._('Save a capture of each video in the session to import them into your story 💪')
    : i18n._('Save captures to import them into your story 💪');
}

function Step({ title, hide, children }: { title: string; hide: () => void; children: ReactNode }) {
  const { margins } = useTheme();
  return (
    <Column style={{ gap: margins.x4 }}>
      <TitleRow>
        <Title accessibilityRole="header">{title}</Title>
        <ModalCloseButton onPress={hide} />
      </TitleRow>
      {children}
    </Column>
  );
}

const Column = styled.View`
  width: 100%;
`;

const TitleRow = styled.View`
  flex-direction: row;
  justify-content: space-between;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  flex: 1;
  color: ${({ theme }) => theme.colors.text.modal};
`;

const Texts = styled.View`
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const Description = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.modal};
  text-align: center;
`;

const ContentName = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  color: ${({ theme }) => theme.colors.text.modal};
  text-align: center;
`;

const Preview = styled(AppImage)`
  height: 171px;
  aspect-ratio: ${9 / 7};
`;
