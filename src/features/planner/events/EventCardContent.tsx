import { useQuery } from '@apollo/client/react';
import { useLingui } from '@lingui/react';
import { useEffect, useEffectEvent } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { CardContentWithSmallThumbnail } from '~/app/atoms/CardContentWithSmallThumbnail/CardContentWithSmallThumbnail';
import { DoneLabel } from '~/app/atoms/DoneLabel/DoneLabel';
import { TimerIcon } from '~/app/atoms/icons/contentIcons';
import { WarningIcon } from '~/app/atoms/icons/interfaceIcons';
import { Loader } from '~/app/atoms/Loader/Loader';
import { timeToString } from '~/core/dates/formatDates';
import { useRerenderOnDayChange } from '~/core/dates/useRerenderOnDayChange';
import { getContentDisplayName, getContentThumbnailUrl } from '~/features/catalogue/contentFacts';
import { RecipeDurations } from '~/features/recipes/RecipeDurations';
import { EVENT_CONTENT_QUERY, type EventContent } from '../documents';
import { getEventValidationStatus, type HandledPlannerEvent, type PlannerEventTypename } from '../plannedDays';
import { EventActions } from './EventActions';
import { useEventNavigation } from './useEventNavigation';

/** The content whose other days the planner's calendar marks. */
export type SelectedEventProperties = { contentId: string; type: PlannerEventTypename };

type EventCardContentProps = {
  event: HandledPlannerEvent;
  /** "yyyy-MM-dd" */
  eventCalendarDate: string;
  /** On the planner's own page. */
  isSelected?: boolean;
  setSelectedEventProperties?: (selected: SelectedEventProperties | undefined) => void;
  /** Called with nothing once the content is there. */
  onError: (error: Error | undefined) => void;
  style?: StyleProp<ViewStyle>;
};

/** What is planned: it opens, moves or deletes it, and tells if it was done. */
export function EventCardContent({
  event,
  eventCalendarDate,
  isSelected = false,
  setSelectedEventProperties,
  onError,
  style,
}: EventCardContentProps) {
  useRerenderOnDayChange();
  const { eventContent, isLoading } = useLazyEventContent({ contentId: event.contentId, setError: onError });
  const { getGoToProgram, getGoToVideo, getGoToRecipe, isLoading: isOpening } = useEventNavigation();

  if (isLoading || isOpening) {
    return (
      <LoadingRow style={style}>
        <Loader />
      </LoadingRow>
    );
  }
  if (!eventContent) return null;

  const { program, video, recipe } = eventContent;
  function open() {
    if (program) return getGoToProgram(program)();
    if (video && event.__typename === 'PlannerVideoEvent') {
      return getGoToVideo({ ...event, videoContentId: eventContent?.id ?? event.contentId })();
    }
    if (recipe) return getGoToRecipe(recipe.id)();
  }

  const status = getEventValidationStatus(event);
  const selection = { contentId: event.contentId, type: event.__typename };
  const canPreview = setSelectedEventProperties && event.__typename === 'PlannerProgramEvent';

  return (
    <CardContentWithSmallThumbnail
      style={style}
      title={getContentDisplayName(eventContent)}
      thumbnail={getContentThumbnailUrl(eventContent, { shouldGetListUrl: true })}
      onThumbnailPress={open}
      onTitlePress={open}
    >
      <EventInformationContainer eventContent={eventContent} />
      <Footer>
        {status === 'EVENT_VALIDATED' && <DoneLabel />}
        {status === 'EVENT_MISSED' && <MissedLabel />}
        {status !== 'EVENT_VALIDATED' && (
          <EventActions
            event={event}
            eventCalendarDate={eventCalendarDate}
            recipe={recipe}
            isPreviewed={isSelected}
            onPreview={canPreview ? () => setSelectedEventProperties(isSelected ? undefined : selection) : undefined}
          />
        )}
      </Footer>
    </CardContentWithSmallThumbnail>
  );
}

export function useLazyEventContent({
  contentId,
  setError,
}: {
  contentId: string | undefined;
  setError: EventCardContentProps['onError'];
}) {
  const { data, loading, error } = useQuery(EVENT_CONTENT_QUERY, {
    variables: { id: contentId ?? '', withMyEnrollmentStatus: false },
    fetchPolicy: 'cache-first',
    skip: !contentId,
  });
  const tell = useEffectEvent(setError);
  useEffect(() => tell(error), [error]);
  return { eventContent: data?.content, isLoading: loading };
}

function EventInformationContainer({ eventContent: { video, recipe } }: { eventContent: EventContent }) {
  const { cardSecondary } = useTheme().colors.text;
  if (recipe) return <RecipeDurations recipeDurations={recipe} iconSize={14} textStyle={{ color: cardSecondary }} />;
  const duration = timeToString(video?.durationInSeconds);
  if (!duration) return null;
  return (
    <Information>
      <TimerIcon size={14} color={cardSecondary} />
      <Duration>{duration}</Duration>
    </Information>
  );
}

export function MissedLabel() {
  const { i18n } = useLingui();
  return (
    <LabelRow>
      <Missed>{i18n._('Missed')}</Missed>
      <WarningIcon type="filled" size={22} color={useTheme().colors.text.error} />
    </LabelRow>
  );
}

/** As high as the card's picture. */
const LoadingRow = styled.View`
  height: 125px;
  align-items: center;
  justify-content: center;
`;

const Information = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x1}px;
`;

const Duration = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.cardSecondary};
`;

const Footer = styled.View`
  flex: 1;
  align-items: flex-end;
  justify-content: flex-end;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const LabelRow = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const Missed = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.error};
`;
