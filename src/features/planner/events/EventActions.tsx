/*
 * Draws the row of buttons for a planned event and runs what they start. The preview and shopping
 * buttons depend on the props, while rescheduling and deletion are offered each time the row is
 * drawn. Deletion is done here: a dialog asks first, then the mutation is sent and the days it
 * returns are passed on to the planner. Rescheduling is left to a dialog of its own, mounted at
 * the first press.
 */
import { useLingui } from '@lingui/react';
import { useState } from 'react';
import styled from 'styled-components/native';
import { DeletionModal } from '~/app/atoms/DeletionModal/DeletionModal';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { CalendarIcon } from '~/app/atoms/icons/contentIcons';
import { EyeIcon, TrashIcon } from '~/app/atoms/icons/interfaceIcons';
import { useModal } from '~/app/atoms/Modal/useModal';
import { useChange } from '~/core/client/useChange';
import { AddToShoppingListIconButton } from '~/features/shoppingList/AddToShoppingListIconButton';
import { DELETE_PLANNER_EVENT, refusedAs } from '../documents';
import type { HandledPlannerEvent } from '../plannedDays';
import { useFollowPlannerChange } from '../useFollowPlannerChange';
import { RescheduleModal } from './RescheduleModal';

type EventActionsProps = {
  event: HandledPlannerEvent;
  /** "yyyy-MM-dd" */
  eventCalendarDate: string;
  /** The planned recipe. One without servings can't be shopped for yet. */
  recipe?: { id: string; defaultServings: number } | null;
  /** Shows on the planner's calendar when else the same program is planned. */
  onPreview?: () => void;
  /**
   * Fills the eye and marks its button as pressed. It changes nothing when onPreview is missing.
   */
  isPreviewed: boolean;
};

/** What can be done with an event that isn't over yet. */
export function EventActions({ event, eventCalendarDate, recipe, onPreview, isPreviewed }: EventActionsProps) {
  const { i18n } = useLingui();
  const [deleteEvent, { isLoading: isDeleting }] = useChange(DELETE_PLANNER_EVENT, refusedAs('planner event delete'));
  const followChange = useFollowPlannerChange();
  const deletion = useModal();
  const rescheduling = useModal();
  /** Each time the dialog begins anew, with the event's own day. */
  const [reschedulingCount, setReschedulingCount] = useState(0);

  // The count is the dialog's key, so raising it makes React drop the old dialog with its state
  // and mount a new one. The first press goes from 0 to 1 and mounts it; the second goes from 1 to
  // 2 and replaces it.
  function reschedule() {
    setReschedulingCount(reschedulingCount + 1);
    rescheduling.showModal();
  }

  // An answer without data isn't followed up, but the dialog closes all the same. It closes only
  // after the request, so that isDeleting can show in it meanwhile.
  async function confirmDeletion() {
    const { data } = await deleteEvent({ input: { eventId: event.id } });
    if (data) followChange(data.deletePlannerEvent.updatedDays);
    deletion.hideModal();
  }

  // The comparisons with 0 matter: they give false when a part is left out, whereas a bare 0 would
  // be rendered as text outside a text element, which React Native doesn't allow.
  return (
    <Row>
      {onPreview && (
        <IconButton
          accessibilityLabel={i18n._('Show on the calendar')}
          aria-pressed={isPreviewed}
          size="small"
          variant="secondary"
          onPress={onPreview}
        >
          {icon => <EyeIcon {...icon} type={isPreviewed ? 'filled' : 'default'} />}
        </IconButton>
      )}
      {recipe && recipe.defaultServings > 0 && (
        <AddToShoppingListIconButton recipeId={recipe.id} defaultServings={recipe.defaultServings} origin="planner" />
      )}
      <IconButton accessibilityLabel={i18n._('Reschedule')} size="small" variant="secondary" onPress={reschedule}>
        {icon => <CalendarIcon {...icon} />}
      </IconButton>
      <IconButton accessibilityLabel={i18n._('Delete')} size="small" variant="secondary" onPress={deletion.showModal}>
        {icon => <TrashIcon outline {...icon} />}
      </IconButton>
      <DeletionModal
        opened={deletion.isModalVisible}
        onCancel={deletion.hideModal}
        onSubmit={confirmDeletion}
        isSubmitting={isDeleting}
      />
      {reschedulingCount > 0 && (
        <RescheduleModal
          key={reschedulingCount}
          eventId={event.id}
          eventCalendarDate={eventCalendarDate}
          isOpened={rescheduling.isModalVisible}
          close={rescheduling.hideModal}
        />
      )}
    </Row>
  );
}

const Row = styled.View`
  flex-direction: row;
  gap: ${({ theme }) => theme.margins.x2}px;
`;
