/*
 * Loads the content behind one planned event and draws it as a card. Until the content is there,
 * or while a press is still fetching where to go, a loader takes the card's place; a failed load
 * offers a retry. Presses on the picture and the title go through the navigation hook. The event's
 * validation status, worked out from its flag and its day, decides which label shows and whether
 * the actions are offered.
 */
import { useQuery } from '@apollo/client/react';
import { useLingui } from '@lingui/react';
import type { StyleProp, ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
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
  /**
   * Gets undefined when the preview is switched off. Without this setter the card has no preview
   * button.
   */
  setSelectedEventProperties?: (selected: SelectedEventProperties | undefined) => void;
  style?: StyleProp<ViewStyle>;
};

/** What is planned: it opens, moves or deletes it, and tells if it was done. */
export function EventCardContent({
  event,
  eventCalendarDate,
  isSelected = false,
  setSelectedEventProperties,
  style,
}: EventCardContentProps) {
  // Whether an event is missed depends on today's date, which is in neither the props nor the
  // query. Without this, a card left open over midnight would keep yesterday's status.
  useRerenderOnDayChange();
  // A content that is already in the cache is shown without a request. The enrollment status isn't
  // needed to draw the card; the navigation hook asks for it when a program is opened.
  const { data, loading, error, refetch } = useQuery(EVENT_CONTENT_QUERY, {
    variables: { id: event.contentId, withMyEnrollmentStatus: false },
    fetchPolicy: 'cache-first',
  });
  const eventContent = data?.content;
  const { getGoToProgram, getGoToVideo, getGoToRecipe, isLoading: isOpening } = useEventNavigation();

  // isOpening is true only while a program's progression is being fetched, so the loader also
  // keeps the card from being pressed twice.
  if (loading || isOpening) {
    return (
      <InPlaceOfContent style={style}>
        <Loader />
      </InPlaceOfContent>
    );
  }
  // Content that has arrived is drawn even if there is an error too. A content that is null
  // without an error leaves no card at all.
  if (!eventContent) return error ? <Failure refetch={refetch} style={style} /> : null;

  const { program, video, recipe } = eventContent;
  // The order counts: a content with both a program and a video opens as a program. The video
  // branch also checks the event's kind, because sessionId and programId exist only on video
  // events. If nothing fits, a press does nothing. Each getter returns a handler, hence the second
  // call.
  function open() {
    if (program) return getGoToProgram(program)();
    if (video && event.__typename === 'PlannerVideoEvent') {
      // The spread hands over the event's programId and sessionId, which decide between the
      // session and the player.
      return getGoToVideo({ ...event, videoContentId: eventContent?.id ?? event.contentId })();
    }
    if (recipe) return getGoToRecipe(recipe.id)();
  }

  // An unvalidated program event of 2026-03-10 is EVENT_MISSED on 2026-03-11: it gets the label
  // and keeps its actions, so it can still be moved. A validated one shows only that it is done.
  // Recipes can't be validated, so they have actions but no label.
  const status = getEventValidationStatus(event);
  const selection = { contentId: event.contentId, type: event.__typename };
  // Only program events can be previewed, and only where the parent keeps the selection. Pressing
  // the button of the selected event clears it.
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

/** The client has told what has failed. */
function Failure({ refetch, style }: { refetch: () => Promise<unknown>; style?: StyleProp<ViewStyle> }) {
  // A retry that fails rejects its promise; the empty catch keeps that from becoming an unhandled
  // rejection.
  const { i18n } = useLingui();
  return (
    <InPlaceOfContent style={style}>
      <FailureText>{i18n._('There was an issue')}</FailureText>
      <AppButton buttonSize="SMALL" title={i18n._('Retry')} onPress={() => void refetch().catch(() => undefined)} />
    </InPlaceOfContent>
  );
}

/**
 * A recipe shows its own durations even if the content has a video too. Otherwise the video's
 * length is shown, and nothing when timeToString gives no text.
 */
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
const InPlaceOfContent = styled.View`
  height: 125px;
  align-items: center;
  justify-content: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const FailureText = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.card};
`;

const Information = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x1}px;
`;

const Duration = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.cardSecondary};
`;

/**
 * Grows into the height that the card has left, which pushes the label and the buttons to the
 * bottom right.
 */
const Footer = styled.View`
  flex-grow: 1;
  align-items: flex-end;
  justify-content: flex-end;
  gap: ${({ theme }) => theme.margins.x2}px;
  padding-top: ${({ theme }) => theme.margins.x2}px;
`;

const LabelRow = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const Missed = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.error};
`;
