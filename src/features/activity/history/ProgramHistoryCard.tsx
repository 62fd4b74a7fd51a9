import { useLingui } from '@lingui/react';
import { isToday } from 'date-fns';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { AppText } from '~/app/atoms/AppText/AppText';
import { TrophyIcon } from '~/app/atoms/icons/contentIcons';
import { dateService } from '~/core/dates/dateService';
import { formatDate } from '~/core/dates/formatDates';
import { i18n } from '~/core/translations/i18n';
import { CardPicture } from '~/features/catalogue/cards/CardPicture';
import { ThumbnailInfoGradient } from '~/features/catalogue/cards/CoverTitle';
import { CardSurface, overPictureStyle, THUMBNAIL_RATIO } from '~/features/catalogue/cards/cardSurface';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import type { FinishedProgram } from './documents';

type ProgramHistoryCardProps = { programHistory: FinishedProgram; shouldDisplayLatestFinishDate: boolean };

/** A program's picture with the number of times that the user finished it. Opens the page that celebrates it. */
export function ProgramHistoryCard({ programHistory, shouldDisplayLatestFinishDate }: ProgramHistoryCardProps) {
  useLingui();
  const { colors } = useTheme();
  const { program, finishCount, latestFinishDate } = programHistory;

  function open() {
    void analytics.logMyProgramHistoryCardClick();
    navigate('ProgramSuccess', {
      programId: program.id,
      pageContext: NavigationTabRef.Profile,
      nextStep: 'seeProgram',
    });
  }

  return (
    <CardSurface accessibilityLabel={`${program.title.localized}, ${finishCount}`} onPress={open}>
      <CardPicture url={program.image?.url ?? ''} aspectRatio={THUMBNAIL_RATIO}>
        <ThumbnailInfoGradient>
          <CountRow>
            <Count>{finishCount}</Count>
            <TrophyIcon type="filled" size={20} color={colors.text.overMedia} />
          </CountRow>
          {shouldDisplayLatestFinishDate && <FinishDate>{formatLatestFinishDate(latestFinishDate)}</FinishDate>}
        </ThumbnailInfoGradient>
      </CardPicture>
    </CardSurface>
  );
}

const formatLatestFinishDate = (latestFinishDate: string) =>
  isToday(dateService.parseDate(latestFinishDate))
    ? i18n._('Completed today')
    : i18n._('Completed on {0}', { 0: formatDate(latestFinishDate) });

const CountRow = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x1}px;
`;

const Count = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  ${overPictureStyle}
`;

const FinishDate = styled(AppText)`
  ${({ theme }) => theme.fonts.body_XS.css}
  ${overPictureStyle}
`;
