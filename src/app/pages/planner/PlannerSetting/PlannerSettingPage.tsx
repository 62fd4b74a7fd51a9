/*
 * Lets the user set one reminder for the week and one for the weekend, each made of a time and an
 * on/off flag. The Redux store holds both: a pressed toggle or a submitted time builds a new
 * reminder, `change` puts it into a copy of the setting and dispatches that, and the selector
 * brings the new values back to the rows. The rows themselves keep only whether their time picker
 * is open.
 */
import { useLingui } from '@lingui/react';
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { PageScrollView } from '~/app/atoms/PageScrollView/PageScrollView';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { TimePickerModal } from '~/app/atoms/TimePickerModal/TimePickerModal';
import { ToggleButton } from '~/app/atoms/ToggleButton/ToggleButton';
import { type NotifSetting, notifSettingSelector, setNotifSetting } from '~/features/planner/plannerEventsSlice';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { BatterySaverModal } from '~/notifications/BatterySaverModal/BatterySaverModal';
import { useBatterySaverModal } from '~/notifications/BatterySaverModal/useBatterySaverModal';

/**
 * Both parts go through the same row component, so `weekend` has to keep the shape of `week`, from
 * which this type is taken.
 */
type Reminder = NotifSetting['week'];

/** When to remind of what is planned. Every change holds at once. */
export function PlannerSettingPage() {
  const { i18n } = useLingui();
  const dispatch = useDispatch();
  const setting = useSelector(notifSettingSelector);
  const { isModalOpened, onCancel, onSubmit } = useBatterySaverModal();
  useLogVisit({ logVisit: analytics.logPlannerSettingVisit, logLeave: analytics.logPlannerSettingLeave });

  // Called with the part first, it returns a handler that knows which half to replace. The handler
  // copies the other half from the `setting` of the render it was made in.
  const change = (part: keyof NotifSetting) => (reminder: Reminder) => {
    const changed = { ...setting, [part]: reminder };
    dispatch(setNotifSetting(changed));
    // Read from `changed`, as `setting` still holds the values from before the dispatch in this
    // closure. One enabled part is enough: turning the week off while the weekend is on still
    // reports true.
    void analytics.setUserPlannerReminderEnabled(changed.week.enabled || changed.weekend.enabled);
  };

  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.MySpace}
      headerLeftNode={<HeaderNavigationButton />}
      customTitle={i18n._('Training reminder')}
      withHeaderBottomShadow
    >
      <PageScrollView>
        <Sections>
          <TimeSwitchSection title={i18n._('Define week time')} reminder={setting.week} onChange={change('week')} />
          <TimeSwitchSection
            title={i18n._('Define week end time')}
            reminder={setting.weekend}
            onChange={change('weekend')}
          />
        </Sections>
      </PageScrollView>
      <BatterySaverModal opened={isModalOpened} onCancel={onCancel} onSubmit={onSubmit} />
    </PageWithHeader>
  );
}

type TimeSwitchSectionProps = { title: string; reminder: Reminder; onChange: (reminder: Reminder) => void };

/** Whoever picks a time wants the reminder, too. */
function TimeSwitchSection({ title, reminder, onChange }: TimeSwitchSectionProps) {
  // Each row has a flag of its own, so opening one picker leaves the other closed.
  const [isPickerOpened, setIsPickerOpened] = useState(false);
  return (
    <Section>
      <Title>{title}</Title>
      <Row>
        <Card onPress={() => setIsPickerOpened(true)}>
          <Time>{reminder.time}</Time>
        </Card>
        <ToggleButton
          accessibilityLabel={title}
          isToggled={reminder.enabled}
          onPress={() => onChange({ ...reminder, enabled: !reminder.enabled })}
        />
      </Row>
      <TimePickerModal
        opened={isPickerOpened}
        initialTime={reminder.time}
        iOSTitle={title}
        onSubmit={time => {
          setIsPickerOpened(false);
          // Built from scratch and not spread from `reminder`: picking 9:30 for a reminder that is
          // off gives one that is on at 9:30. A field added to the type must be carried over here
          // by hand, while the toggle above keeps it through its spread.
          onChange({ time, enabled: true });
        }}
        onCancel={() => setIsPickerOpened(false)}
      />
    </Section>
  );
}

const Sections = styled.View`
  gap: ${({ theme }) => theme.margins.x8}px;
  padding: ${({ theme }) => theme.margins.x6}px ${({ theme }) => theme.margins.x4}px;
`;

const Section = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  color: ${({ theme }) => theme.colors.text.overPage};
`;

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  justify-content: space-between;
`;

const Time = styled(AppText)`
  ${({ theme }) => theme.fonts.digits_XXL.css}
  color: ${({ theme }) => theme.colors.text.card};
`;
