import { useLingui } from '@lingui/react';
import { useMemo } from 'react';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import styled, { useTheme } from 'styled-components/native';
import { AppTag } from '~/app/atoms/AppTag/AppTag';
import { AppText } from '~/app/atoms/AppText/AppText';
import { BANNER_ILLUSTRATION_VERTICAL_OVERFLOW_PX } from '~/app/atoms/Banner/Banner';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { useAnimatedHeader } from '~/app/atoms/PageWithHeader/AnimatedHeaderProvider';
import { useHeaderHeight } from '~/app/atoms/PageWithHeader/HeaderHeightProvider';
import { ProgressionBar } from '~/app/atoms/ProgressionBar/ProgressionBar';
import { overPictureStyle } from '~/features/catalogue/cards/cardSurface';
import type { Program } from '~/features/programs/documents';
import { BannerIllustration } from '~/features/video/BannerIllustration/BannerIllustration';
import { os } from '~/platform/os';
import { getMotivationText } from './motivationText';

const PROGRESS_HEIGHT = 130;
/** Until the header has been measured. */
const USUAL_HEADER_HEIGHT = os === 'android' ? 60 : 100;
/** After so many px of scrolling nothing is left that could show through the header's title. */
const FADE_LENGTH = 40;
const PROGRESS_VEIL = ['rgba(0, 0, 0, 0.6)', 'rgba(0, 0, 0, 0.6)'] as const;

type ProgramBannerProps = {
  program: Program;
  thumbnailUrl?: string;
  /** Known for users who have joined. */
  progressionPercentage?: number;
  /** Shows how far the user is, in place of the teaser and the title. */
  showsProgress: boolean;
};

export function ProgramBanner({ program, thumbnailUrl, progressionPercentage, showsProgress }: ProgramBannerProps) {
  const { margins } = useTheme();
  const { headerHeight } = useHeaderHeight();
  // Drawn here, where the tabs don't reach: the same words until the user has done more.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another percentage draws again
  const fraction = useMemo(() => Math.random(), [progressionPercentage]);

  return (
    <BannerIllustration
      video={showsProgress ? null : program.portraitTeaserVideo}
      thumbnailUrl={thumbnailUrl}
      videoAspectRatio="FOUR_BY_FIVE"
      forceFixedPlayerVideoHeight
      videoTypeAnalytics="teaser"
      autoplay
      loop
      muted
      controls={['sound']}
      controlsStyle={{ top: headerHeight + margins.x4, bottom: 'auto', marginBottom: 0 }}
      bannerImageHeight={showsProgress ? (headerHeight || USUAL_HEADER_HEIGHT) + PROGRESS_HEIGHT : undefined}
      bannerImageGradientColors={showsProgress ? PROGRESS_VEIL : undefined}
    >
      {showsProgress ? (
        headerHeight > 0 &&
        progressionPercentage !== undefined && <Progress percentage={progressionPercentage} fraction={fraction} />
      ) : (
        <Presentation program={program} />
      )}
    </BannerIllustration>
  );
}

function Progress({ percentage, fraction }: { percentage: number; fraction: number }) {
  // Follows the language.
  useLingui();
  const { colors, fonts } = useTheme();
  const { scrollAnimatedValue } = useAnimatedHeader();
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(scrollAnimatedValue.value, [0, FADE_LENGTH], [1, 0], 'clamp'),
  }));
  return (
    <OverPicture style={fade}>
      <OverPictureText>{getMotivationText(percentage, fraction)}</OverPictureText>
      <ProgressionBar
        progressionValue={percentage}
        animated
        withText
        textStyle={[fonts.body_M.textStyle, { color: colors.text.overMedia }]}
        fillColor={percentage === 100 ? colors.text.success : undefined}
      />
    </OverPicture>
  );
}

const Presentation = ({ program: { title, macroObjectives } }: { program: Program }) => (
  <OverPicture>
    <Title accessibilityRole="header">{title.localized}</Title>
    {macroObjectives.length > 0 && (
      <Objectives>
        {macroObjectives.map(({ id, displayName }) => (
          <AppTag key={id} context="overImage" name={displayName.localized} />
        ))}
      </Objectives>
    )}
  </OverPicture>
);

const OverPicture = styled(Animated.View)`
  gap: ${({ theme }) => theme.margins.x2}px;
  width: 100%;
  padding: 0 ${({ theme }) => theme.margins.x4}px
    ${({ theme }) => BANNER_ILLUSTRATION_VERTICAL_OVERFLOW_PX + theme.margins.x4}px;
`;

const OverPictureText = styled(AppText)`
  ${({ theme }) => theme.fonts.body_M.css}
  color: ${({ theme }) => theme.colors.text.overMedia};
`;

const Title = styled(AppText)`
  ${overPictureStyle}
  ${({ theme }) => theme.fonts.title_XXL.css}
`;

const Objectives = styled.ScrollView.attrs({ ...horizontalScroll, bounces: false })`
  flex: none;
`;
