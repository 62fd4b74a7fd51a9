import { useLingui } from '@lingui/react';
import { type ComponentProps, type ReactNode, useRef } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ResponsiveContainer } from '~/app/atoms/ResponsiveContainer/ResponsiveContainer';
import { PlanButton } from '~/features/planner/planning/PlanButton';
import type { BaseVideo } from '~/features/video/documents';
import { Player } from '~/features/video/Player/Player';
import { device } from '~/platform/device';
import { DescriptionPresentation } from './DescriptionPresentation';
import { DownloadButton } from './DownloadButton';
import { ImagePresentation } from './ImagePresentation';
import { ParticipantsBlock } from './ParticipantsBlock';
import { ShareButton } from './ShareButton';

type PresentationBlockProps = {
  /** Without a description, a picture and a video, the whole block is absent. */
  presentation: {
    id: string;
    /** HTML. */
    description?: { localized: string } | null;
    image?: { url: string } | null;
    video?: BaseVideo | null;
    enrolledUserCount?: number | null;
  };
  /** Shows "Plan". */
  planningProps?: Omit<ComponentProps<typeof PlanButton>, 'style'>;
  /** Shows "Share". With `isLoadingShortLink`, what `useShareLink` gives. */
  shareLink?: (() => void) | null;
  isLoadingShortLink?: boolean;
  /** Shows "Download". */
  onPressDownload?: () => void;
  hideParticipantsBlock?: boolean;
  hideSeparator?: boolean;
  /** More facts follow right below the block. */
  hasAdditionalPresentationInfo?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Stands beside the description on tablets and below it on phones. */
  children?: ReactNode;
};

/** Introduces a category, a program or a meal plan. */
export function PresentationBlock({
  presentation: { id, description, image, video, enrolledUserCount },
  planningProps,
  shareLink,
  isLoadingShortLink = false,
  onPressDownload,
  hideParticipantsBlock = false,
  hideSeparator = false,
  hasAdditionalPresentationInfo = false,
  style,
  children,
}: PresentationBlockProps) {
  if (!description && !image && !video) return null;
  return (
    <Container style={style}>
      {image && <ImagePresentation image={image} />}
      {(!!enrolledUserCount || planningProps || shareLink) && (
        <Actions>
          {!!enrolledUserCount && !hideParticipantsBlock && (
            <Participants enrolledUserCount={enrolledUserCount} id={id} />
          )}
          <Buttons>
            {planningProps && <PlanButton {...planningProps} />}
            {shareLink && <ShareButton onPress={shareLink} isLoadingShortLink={isLoadingShortLink} />}
            {onPressDownload && <DownloadButton onPressDownload={onPressDownload} />}
          </Buttons>
        </Actions>
      )}
      <ResponsiveContainer>
        <MainColumn $hasSideColumn={!!children}>
          {video && <PresentationVideo video={video} hasInfoBelow={hasAdditionalPresentationInfo} />}
          {!!description?.localized && <Description description={description.localized} />}
        </MainColumn>
        {children && <SideColumn>{children}</SideColumn>}
      </ResponsiveContainer>
      {!hideSeparator && <Separator />}
    </Container>
  );
}

function PresentationVideo({ video, hasInfoBelow }: { video: BaseVideo; hasInfoBelow: boolean }) {
  const { i18n } = useLingui();
  const { margins } = useTheme();
  const isLogged = useRef(false);

  function logFirstPlay() {
    if (isLogged.current) return;
    isLogged.current = true;
    const names = { videoId: video.id, videoName: video.title };
    void analytics.logNonActivityVideoStarted({ videoType: 'presentation-video', ...names });
  }

  return (
    <VideoBlock style={hasInfoBelow && { marginBottom: margins.x3 }}>
      <VideoTitle accessibilityRole="header">{i18n._('Presentation video')}</VideoTitle>
      <Player video={video} contentId={null} skipActivityTracking onVideoPlay={logFirstPlay} />
    </VideoBlock>
  );
}

const Container = styled.View`
  padding: 0 ${({ theme }) => theme.margins.x4}px;
`;

/** Where the participants don't fit beside the buttons, they stand above them. */
const Actions = styled.View`
  flex-flow: row wrap;
  align-items: center;
  justify-content: flex-end;
  row-gap: ${({ theme }) => theme.margins.x2}px;
  column-gap: ${({ theme }) => theme.margins.x4}px;
  margin-bottom: ${({ theme }) => theme.margins.x2}px;
`;

const Buttons = styled.View`
  flex-direction: row;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Participants = styled(ParticipantsBlock)`
  flex: 1 0 180px;
`;

const MainColumn = styled.View<{ $hasSideColumn: boolean }>`
  ${({ theme, $hasSideColumn }) =>
    device.isTablet &&
    `flex: 2 1 400px; flex-direction: column-reverse; justify-content: flex-end; gap: ${theme.margins.x4}px; margin-right: ${$hasSideColumn ? theme.margins.x4 : 0}px;`}
`;

const SideColumn = styled.View`
  ${device.isTablet ? 'flex: 1 0 200px;' : ''}
`;

const Description = styled(DescriptionPresentation)`
  margin-top: ${({ theme }) => theme.margins.x2}px;
`;

const VideoBlock = styled.View`
  width: 100%;
`;

const VideoTitle = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  margin-bottom: ${({ theme }) => theme.margins.x4}px;
`;

const Separator = styled.View`
  height: 1px;
  margin-top: ${({ theme }) => theme.margins.x6}px;
  background-color: ${({ theme }) => theme.colors.background.separatorOverPage};
`;
