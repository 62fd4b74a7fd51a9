/*
 * Joins three hooks into one form for body values. The date hook says which day and week are
 * shown, `useBodyEvolution` picks the stored values for the tab and that day, and the edit hook
 * compares what is typed with them and saves it. Each needs results of the ones before, so the
 * order of the calls is fixed. Input goes back through the callbacks that the hooks return, and
 * the page shows either the form or, when loading has failed, a way to retry.
 */
import { useLingui } from '@lingui/react';
import type { ReactNode } from 'react';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ButtonTabList } from '~/app/atoms/ButtonTabList/ButtonTabList';
import { ErrorPage } from '~/app/atoms/ErrorPage/ErrorPage';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { TargetIcon } from '~/app/atoms/icons/contentIcons';
import { FlagIcon } from '~/app/atoms/icons/interfaceIcons';
import { KeyboardAwareScrollView } from '~/app/atoms/KeyboardAwareScrollView/KeyboardAwareScrollView';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { SingleDatePickerModal } from '~/app/atoms/SingleDatePickerModal/SingleDatePickerModal';
import { useRerenderOnDayChange } from '~/core/dates/useRerenderOnDayChange';
import { useAskBeforeLeaving } from '~/core/hooks/useAskBeforeLeaving';
import { BodyPartModel } from '~/features/body/model/BodyPartModel';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { EvolutionInlineDatePicker } from './EvolutionInlineDatePicker';
import { useBodyEvolution } from './useBodyEvolution';
import { useBodyEvolutionDateSelection } from './useBodyEvolutionDateSelection';
import { useBodyStateModification } from './useBodyStateModification';

/** Where the user enters the starting point, the objectives and the measurements of any day up to today. */
export function BodyEvolutionPage() {
  const { i18n } = useLingui();
  // The same value decides in `useBodyEvolution` whether the displayed week is the current one and
  // limits the days that the modal offers.
  const today = useRerenderOnDayChange();
  const dates = useBodyEvolutionDateSelection();
  // The first is the end of the displayed week, the second the day chosen in it. Picking the 10th
  // in the modal sets both to the 10th; pressing the 8th in the strip then moves only the second.
  const { lastOfDisplayedDays, inlineCalendarSelectedDate } = dates;
  // `bodyDataToDisplay` is undefined for a day without measurements, which the edit hook treats
  // like empty fields.
  const { bodyEvolutionViewMode, bodyDataToDisplay, ...evolution } = useBodyEvolution({
    selectedDay: inlineCalendarSelectedDate,
    lastOfDisplayedDays,
    today,
  });
  // An edit equal to the stored value does not count, so 80.0 typed over 80 leaves saving
  // disabled. An invalid number counts as an unsent edit but cannot be saved: Save is disabled,
  // yet leaving still asks.
  const { hasUnsentEdits, isUpdating, ...edits } = useBodyStateModification({
    initialBodyData: bodyDataToDisplay,
    bodyEvolutionViewMode,
    calendarDate: inlineCalendarSelectedDate,
    lastOf7Days: lastOfDisplayedDays,
  });
  // Edits that are on their way to the server do not count, so leaving during a save asks nothing.
  // A further change made meanwhile turns the question on again.
  useAskBeforeLeaving({
    isOn: hasUnsentEdits,
    title: i18n._('Leave my evolution?'),
    message: i18n._("If you leave the page, your data will not be saved. Don't forget to save your modification!"),
    stayLabel: i18n._('Stay'),
  });
  useLogVisit({ logVisit: analytics.logMyBodyEvolutionVisit, logLeave: analytics.logMyBodyEvolutionLeave });

  // The date modal stands outside the choice between error and form, so it stays mounted in both
  // cases. Submitting from a field and pressing the button share `onUpdate`, which returns without
  // sending when there is nothing valid to save; the fields therefore need no check of their own.
  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.Profile}
      customTitle={i18n._('My evolution')}
      headerLeftNode={<HeaderNavigationButton />}
      withHeaderBottomShadow
      loading={evolution.isLoading}
    >
      {evolution.retry ? (
        <ErrorPage refetch={evolution.retry} />
      ) : (
        <KeyboardAwareScrollView bounces={false}>
          <Content>
            <ButtonTabList
              tabList={evolution.bodyEvolutionViewModeButtons}
              selectedTabKey={bodyEvolutionViewMode}
              onChange={evolution.setBodyEvolutionViewMode}
            />
            {bodyEvolutionViewMode === 'OBJECTIVE' && (
              <MyEvolutionTipCard
                icon={<TargetIcon size={24} />}
                message={i18n._('Define the goal you want to achieve here!')}
              />
            )}
            {bodyEvolutionViewMode === 'STARTING_POINT' && (
              <MyEvolutionTipCard
                icon={<FlagIcon size={24} />}
                message={i18n._('Note here your starting measurements in order to follow your evolution.')}
              />
            )}
            {bodyEvolutionViewMode === 'CURRENT' && (
              <EvolutionInlineDatePicker
                calendarDate={inlineCalendarSelectedDate}
                setCalendarDate={dates.setInlineCalendarSelectedDate}
                days={dates.lastNDays}
                showDatePickerModal={dates.showDatePickerModal}
              />
            )}
            <BodyPartModel
              // Fields begin anew for other values.
              key={`${bodyEvolutionViewMode} ${inlineCalendarSelectedDate}`}
              bodyEvolutionViewMode={bodyEvolutionViewMode}
              bodyDataToDisplay={bodyDataToDisplay}
              bodyMeasurement={edits.bodyMeasurement}
              onBodyValueChanged={edits.onBodyValueChanged}
              onSubmit={edits.onUpdate}
            />
            <AppButton title={i18n._('Save')} disabled={!edits.canSave} loading={isUpdating} onPress={edits.onUpdate} />
          </Content>
        </KeyboardAwareScrollView>
      )}
      <SingleDatePickerModal
        // It keeps its choice, which another day makes old.
        key={lastOfDisplayedDays}
        opened={dates.isDatePickerModalVisible}
        title={i18n._('Change the date')}
        initialCalendarDate={lastOfDisplayedDays}
        maxCalendarDate={today}
        daysWithEvent={evolution.measuredDays}
        onSubmit={dates.onSubmit}
        onCancel={dates.hideDatePickerModal}
      />
    </PageWithHeader>
  );
}

/**
 * Used for the two sets of values that belong to no day; for `CURRENT` the date picker takes this
 * place.
 */
function MyEvolutionTipCard({ icon, message }: { icon: ReactNode; message: string }) {
  return (
    <Tip>
      {icon}
      <TipText>{message}</TipText>
    </Tip>
  );
}

const Content = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme }) => theme.margins.x4}px;
`;

const Tip = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x3}px;
  padding: ${({ theme }) => theme.margins.x3}px ${({ theme }) => theme.margins.x4}px;
  border: 1px solid ${({ theme }) => theme.colors.background.separatorOverPage};
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
`;

/**
 * Limits the text to the width beside the icon, so a long message wraps instead of running out of
 * the row.
 */
const TipText = styled(AppText)`
  flex: 1;
`;
