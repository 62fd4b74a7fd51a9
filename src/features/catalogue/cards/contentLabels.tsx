import type { ReactNode } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { TimerIcon } from '~/app/atoms/icons/contentIcons';
import { getReadableDuration } from '~/core/dates/getReadableDuration';

type LabelProps = {
  title?: string;
  durationInSeconds?: number;
  /** Of the title, the duration and its sign. */
  color?: string;
  onPress: () => void;
};

/** The title under a card's picture, and at its right how long the content takes. */
export const ContentLabelWithDuration = ({ title, durationInSeconds, color, onPress }: LabelProps) =>
  title || durationInSeconds ? (
    <AppPressable activeOpacity={0.8} onPress={onPress}>
      <TitleRow>
        <ContentThumbnailTitle title={title} color={color} isStretched />
        <Duration durationInSeconds={durationInSeconds} color={color} isBesideTitle />
      </TitleRow>
    </AppPressable>
  ) : null;

/** The title with the duration under it, and a control of its own at the right. */
export const ContentLabelWithDurationAndRightNode = ({
  title,
  durationInSeconds,
  color,
  onPress,
  rightNode,
}: LabelProps & { rightNode: ReactNode }) => (
  <TitleRow>
    <Texts activeOpacity={0.8} onPress={onPress}>
      <ContentThumbnailTitle title={title} color={color} />
      <Duration durationInSeconds={durationInSeconds} color={color} />
    </Texts>
    {rightNode}
  </TitleRow>
);

type TitleProps = Pick<LabelProps, 'title' | 'color'> & { isStretched?: boolean };

const ContentThumbnailTitle = ({ title, color, isStretched = false }: TitleProps) =>
  title ? (
    <Title numberOfLines={1} $color={color} $isStretched={isStretched}>
      {title}
    </Title>
  ) : null;

type DurationProps = Pick<LabelProps, 'durationInSeconds' | 'color'> & { isBesideTitle?: boolean };

function Duration({ durationInSeconds, color, isBesideTitle = false }: DurationProps) {
  const { overPageSecondary } = useTheme().colors.text;
  if (!durationInSeconds) return null;
  return (
    <DurationContainer $isBesideTitle={isBesideTitle}>
      <TimerIcon size={14} color={color ?? overPageSecondary} />
      <DurationText $color={color ?? overPageSecondary}>{getReadableDuration(durationInSeconds)}</DurationText>
    </DurationContainer>
  );
}

const TitleRow = styled.View`
  flex-direction: row;
  justify-content: space-between;
  margin-top: ${({ theme }) => theme.margins.x2}px;
`;

const Texts = styled(AppPressable)`
  flex: 1;
  margin-right: ${({ theme }) => theme.margins.x4}px;
`;

const Title = styled(AppText)<{ $color?: string; $isStretched: boolean }>`
  ${({ theme }) => theme.fonts.title_M.css}
  ${({ $isStretched }) => ($isStretched ? 'flex: 1;' : '')}
  color: ${({ theme, $color }) => $color ?? theme.colors.text.overPage};
`;

const DurationContainer = styled.View<{ $isBesideTitle: boolean }>`
  flex-direction: row;
  align-items: center;
  ${({ theme, $isBesideTitle }) => ($isBesideTitle ? `margin-left: ${theme.margins.x4}px;` : '')}
`;

const DurationText = styled(AppText)<{ $color: string }>`
  ${({ theme }) => theme.fonts.body_M.css}
  margin-left: ${({ theme }) => theme.margins.x1}px;
  color: ${({ $color }) => $color};
`;
