import { useLingui } from '@lingui/react';
import type { StyleProp, ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { TimerIcon } from '~/app/atoms/icons/contentIcons';
import { VerticalSeparator } from '~/app/atoms/VerticalSeparator/VerticalSeparator';
import { timeToString } from '~/core/dates/formatDates';
import type { IntensityLevel } from '~/core/schemaEnums';
import { formatLargeNumber } from '~/features/catalogue/presentation/participants';
import { IntensityLevelIcon } from './IntensityLevelIcon';

type VideoInfosBarProps = {
  video: { durationInSeconds?: number | null; intensityLevel?: IntensityLevel | null; viewCount?: number | null };
  textColor: string;
  separatorColor: string;
  displayVideoViewCount?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The facts of a video, in one row under it. */
export function VideoInfosBar({
  video: { durationInSeconds, intensityLevel, viewCount },
  textColor,
  separatorColor,
  displayVideoViewCount = false,
  style,
}: VideoInfosBarProps) {
  const { i18n } = useLingui();
  const { margins } = useTheme();
  return (
    <Row style={style}>
      {!!durationInSeconds && (
        <Duration>
          <TimerIcon size={margins.x4} color={textColor} />
          <Fact $color={textColor}>{timeToString(durationInSeconds)}</Fact>
        </Duration>
      )}
      {intensityLevel && (
        <>
          <Separator color={separatorColor} />
          <IntensityLevelIcon intensityLevel={intensityLevel} />
        </>
      )}
      {displayVideoViewCount && !!viewCount && (
        <ViewCount $color={textColor}>
          {i18n._('{0, plural, one {{1} view} other {{2} views}}', {
            0: viewCount,
            1: formatLargeNumber(viewCount),
            2: formatLargeNumber(viewCount),
          })}
        </ViewCount>
      )}
    </Row>
  );
}

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  margin-bottom: ${({ theme }) => theme.margins.x4}px;
`;

const Duration = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x1}px;
  margin-right: ${({ theme }) => theme.margins.x3}px;
`;

const Fact = styled(AppText)<{ $color: string }>`
  ${({ theme }) => theme.fonts.body_M.css}
  color: ${({ $color }) => $color};
`;

const ViewCount = styled(Fact)`
  flex: 1;
  text-align: right;
`;

const Separator = styled(VerticalSeparator)`
  align-self: center;
  height: 16px;
  margin-right: ${({ theme }) => theme.margins.x2}px;
`;
