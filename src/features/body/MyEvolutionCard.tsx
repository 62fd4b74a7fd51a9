import { useLingui } from '@lingui/react';
import { useMemo, useState } from 'react';
import { ActivityIndicator, ScrollView } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { ButtonList } from '~/app/atoms/ButtonList/ButtonList';
import { ButtonTabList } from '~/app/atoms/ButtonTabList/ButtonTabList';
import { AddButton } from '~/app/atoms/RoundButton/AddButton';
import { ProfileCard } from '~/features/profile/ProfileSection';
import { navigate } from '~/navigation/navigate';
import { type BodyPartKey, getOrderedBodyPartsButtons } from './bodyParts';
import type { EvolutionPeriod } from './evolutionPeriods';
import { getBodyPartMeasurements } from './getBodyPartMeasurements';
import { MyEvolutionGraph } from './graph/MyEvolutionGraph';
import { EvolutionRecords } from './records/EvolutionRecords';
import { useMyEvolutionData, useMyMonthlyBodyMeasurements, useMyWeeklyBodyMeasurements } from './useMyEvolutionData';

const ADD_BUTTON_SIZE = 56;

/** The user's measurements as a curve, and the ways to add to them. */
export function MyEvolutionCard({ isViewableOnScreen }: { isViewableOnScreen: boolean }) {
  const { i18n } = useLingui();
  const { colors, margins } = useTheme();
  const { periodButtons, selectedPeriodButtonKey, setSelectedPeriodButtonKey } = useMyEvolutionPeriod();
  const [selectedBodyPart, setSelectedBodyPart] = useState<BodyPartKey>('weight');

  const { bodyMeasurements, bodyObjective, bodyStartingPoint, ...latest } = useMyEvolutionData(
    useHasBeen(isViewableOnScreen),
  );
  const weekly = useMyWeeklyBodyMeasurements(useHasBeen(selectedPeriodButtonKey === 'WEEKS'));
  const monthly = useMyMonthlyBodyMeasurements(useHasBeen(selectedPeriodButtonKey === 'MONTH'));
  const isLoading = latest.isLoading || weekly.isLoading || monthly.isLoading;

  const days = useMemo(
    () => getBodyPartMeasurements('measurementCalendarDate', selectedBodyPart, bodyMeasurements),
    [selectedBodyPart, bodyMeasurements],
  );
  const periods = { DAYS: undefined, WEEKS: weekly.weeklyBodyMeasurements, MONTH: monthly.monthlyBodyMeasurements };
  const shownPeriods = periods[selectedPeriodButtonKey];
  const means = useMemo(
    () => getBodyPartMeasurements('periodStartCalendarDate', selectedBodyPart, shownPeriods),
    [selectedBodyPart, shownPeriods],
  );

  return (
    <ProfileCard noPadding style={{ paddingBottom: margins.x4 }}>
      <ButtonTabList
        tabList={periodButtons}
        selectedTabKey={selectedPeriodButtonKey}
        onChange={setSelectedPeriodButtonKey}
        style={{ margin: margins.x4 }}
      />
      <GraphArea>
        {isLoading ? (
          <ActivityIndicator color={colors.text.card} />
        ) : (
          <MyEvolutionGraph
            bodyPartMeasurementsToDisplay={selectedPeriodButtonKey === 'DAYS' ? days : means}
            bodyPartObjective={bodyObjective?.[selectedBodyPart]}
            bodyField={selectedBodyPart}
            viewMode={selectedPeriodButtonKey}
          />
        )}
      </GraphArea>
      <ScrollView
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        style={{ marginVertical: margins.x4, flexGrow: 0 }}
        contentContainerStyle={{ flexGrow: 1, paddingHorizontal: margins.x4 }}
      >
        <BodyParts
          buttonList={getOrderedBodyPartsButtons()}
          selectedButtonKey={selectedBodyPart}
          onChange={setSelectedBodyPart}
          selectedButtonTheme="components_BodyEvolutionSelectedBodyPart"
        />
      </ScrollView>
      <EvolutionRecords
        dailyBodyPartMeasurementToDisplay={days}
        bodyObjective={bodyObjective}
        bodyStartingPoint={bodyStartingPoint}
        selectedBodyPart={selectedBodyPart}
      />
      <Action>
        <AddButton
          accessibilityLabel={i18n._('Add measurements')}
          size={ADD_BUTTON_SIZE}
          color={colors.background.buttonMain}
          iconColor={colors.text.overButtonMain}
          withShadow
          onPress={() => navigate('BodyEvolution')}
        />
      </Action>
    </ProfileCard>
  );
}

/** Stays true: what has been asked for once stays loaded. */
function useHasBeen(isNow: boolean) {
  const [hasBeen, setHasBeen] = useState(isNow);
  if (isNow && !hasBeen) setHasBeen(true);
  return hasBeen || isNow;
}

function useMyEvolutionPeriod() {
  const { i18n } = useLingui();
  const [selectedPeriodButtonKey, selectPeriod] = useState<EvolutionPeriod>('DAYS');
  const periodButtons: { key: EvolutionPeriod; title: string }[] = [
    { key: 'DAYS', title: i18n._('Day') },
    { key: 'WEEKS', title: i18n._('Week') },
    { key: 'MONTH', title: i18n._('Month') },
  ];

  function setSelectedPeriodButtonKey(period: EvolutionPeriod) {
    void analytics.logMyBodyEvolutionPeriodChange({ period });
    selectPeriod(period);
  }
  return { periodButtons, selectedPeriodButtonKey, setSelectedPeriodButtonKey };
}

/** As high as the graph, so that the page stays where it is when that comes. */
const GraphArea = styled.View`
  justify-content: center;
  min-height: 285px;
`;

/** In one row, however long. */
const BodyParts = styled(ButtonList<BodyPartKey>)`
  flex-grow: 1;
  flex-wrap: nowrap;
  justify-content: space-around;
`;

const Action = styled.View`
  align-items: flex-end;
  padding: ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x4}px 0;
`;
