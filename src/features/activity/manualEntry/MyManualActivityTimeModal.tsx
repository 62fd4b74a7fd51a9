import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { getModalPadding } from '~/app/atoms/ModalWithKeyboard/getModalPadding';
import { ModalWithKeyboard } from '~/app/atoms/ModalWithKeyboard/ModalWithKeyboard';
import { TimeInput } from '~/app/atoms/TimeInput/TimeInput';
import { dateService } from '~/core/dates/dateService';
import { toFirstUpperCase } from '~/core/utils/text';
import { ActivityKindList } from '../ActivityKindList';
import { DayStrip } from './DayStrip';
import { type AddActivityTimeOptions, useAddActivityTime } from './useAddActivityTime';

type MyManualActivityTimeModalProps = Omit<AddActivityTimeOptions, 'onSuccess'> & {
  isVisible: boolean;
  /** The time was added. Comes after `onClose`. */
  onSubmitSuccess?: AddActivityTimeOptions['onSuccess'];
};

/** Asks how long the user has trained, on which of the last days and how, and adds it. */
export function MyManualActivityTimeModal({ isVisible, onSubmitSuccess, ...options }: MyManualActivityTimeModalProps) {
  const { i18n } = useLingui();
  const form = useAddActivityTime({ ...options, onSuccess: onSubmitSuccess });
  return (
    <ModalWithKeyboard
      isVisible={isVisible}
      onClose={form.onClearAndClose}
      title={i18n._('Add training time')}
      withoutChildrenPadding
    >
      <Rule />
      <Month>{toFirstUpperCase(dateService.format(form.inlineCalendarSelectedDate, 'LLLL yyyy'))}</Month>
      <DayStrip
        days={form.lastNDays}
        selectedDay={form.inlineCalendarSelectedDate}
        selectDay={form.setInlineCalendarSelectedDate}
      />
      <Rule />
      <Padded>
        <TimeInput
          format="HH:mm"
          timeValues={form.activeTimeValues}
          setTimeValues={form.setActiveTimeValues}
          errorLabel={form.errorLabel}
        />
      </Padded>
      {!options.forcedActivityKind && (
        <ActivityKindList
          selectedActivityKind={form.selectedActivityKind}
          setSelectedActivityKind={form.setSelectedActivityKind}
        />
      )}
      <Padded>
        <AppButton
          title={i18n._('Add')}
          disabled={!form.canSubmit}
          loading={form.isSubmiting}
          onPress={form.onActivityTimeSubmit}
        />
      </Padded>
    </ModalWithKeyboard>
  );
}

const Rule = styled.View`
  height: 1px;
  background-color: ${({ theme }) => theme.colors.background.separatorOverModal};
`;

const Month = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  margin: ${({ theme }) => theme.margins.x4}px ${({ theme }) => getModalPadding(theme)}px 0;
  text-align: center;
  color: ${({ theme }) => theme.colors.text.modal};
`;

const Padded = styled.View`
  padding: ${({ theme }) => getModalPadding(theme)}px;
`;
