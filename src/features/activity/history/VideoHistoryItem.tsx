import styled from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { dateService } from '~/core/dates/dateService';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import type { SeenVideoActivity } from './documents';

type VideoHistoryItemProps = { seenVideoActivity: SeenVideoActivity; hasDate: boolean };

/** A video that the user has seen, beside the day. Opens its page. */
export function VideoHistoryItem({ seenVideoActivity: { createdAt, video }, hasDate }: VideoHistoryItemProps) {
  const { thumbnailImage, content } = video;
  if (!content) return null;
  const date = dateService.parseDate(createdAt);
  return (
    <Row onPress={() => navigate('Player', { contentId: content.id, pageContext: NavigationTabRef.Training })}>
      <DateColumn aria-hidden={!hasDate} $isVisible={hasDate}>
        <Weekday>{dateService.formatAbbreviatedDayOfWeek(date)}</Weekday>
        <Day>{date.getDate()}</Day>
      </DateColumn>
      <VideoCard noPadding>
        <Thumbnail source={thumbnailImage?.url} recyclingKey={thumbnailImage?.url} />
        <Name numberOfLines={2}>{content.displayName.localized}</Name>
      </VideoCard>
    </Row>
  );
}

const Row = styled(AppPressable)`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
  margin: 0 ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x4}px;
`;

/** Takes its place on the rows without a date too, so that all cards line up. */
const DateColumn = styled.View<{ $isVisible: boolean }>`
  align-items: center;
  min-width: 50px;
  opacity: ${({ $isVisible }) => ($isVisible ? 1 : 0)};
`;

const Weekday = styled(AppText)`
  ${({ theme }) => theme.fonts.body_S.css}
  color: ${({ theme }) => theme.colors.text.overPageSecondary};
`;

const Day = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
`;

const VideoCard = styled(Card)`
  flex: 1;
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x3}px;
  padding: ${({ theme }) => theme.margins.x2}px;
  padding-right: ${({ theme }) => theme.margins.x4}px;
`;

const Thumbnail = styled(AppImage)`
  width: 60px;
  height: 60px;
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
  background-color: ${({ theme }) => theme.colors.background.components.PhotoPlaceholder};
`;

const Name = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  flex: 1;
  color: ${({ theme }) => theme.colors.text.card};
`;
