import { useLingui } from '@lingui/react';
import { useMemo, useState } from 'react';
import { ScrollView } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { ButtonList } from '~/app/atoms/ButtonList/ButtonList';
import { ButtonTabList } from '~/app/atoms/ButtonTabList/ButtonTabList';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { Loader } from '~/app/atoms/Loader/Loader';
import { ListFailure } from '~/features/catalogue/lists/ListFailure';
import { ProfileCard, ProfileCardAddButton } from '~/features/profile/ProfileSection';
import { navigate } from '~/navigation/navigate';
import { type BodyPartKey, getOrderedBodyPartsButtons } from './bodyParts';
import type { EvolutionPeriod } from './evolutionPeriods';
import { getBodyPartMeasurements } from './getBodyPartMeasurements';
import { MyEvolutionGraph } from './graph/MyEvolutionGraph';
import { EvolutionRecords } from './records/EvolutionRecords';
import { useMyEvolutionData, useMyMonthlyBodyMeasurements, useMyWeeklyBodyMeasurements } from './useMyEvolutionData';

/** The latest days on which the chosen body part was measured. */
const DRAWN_POINTS = 30;

/** The user's measurements as a curve, and the ways to add to them. */
export function MyEvolutionCard({ isViewableOnScreen }: { isViewableOnScreen: boolean }) {
  const { i18n } = useLingui();
  const { margins } = useTheme();
  const latest = useMyEvolutionData(useHasBeen(isViewableOnScreen));
  return (
    <ProfileCard noPadding style={{ paddingTop: margins.x4, paddingBottom: margins.x4 }}>
      {latest.retry ? <ListFailure refetch={latest.retry} /> : <Evolution {...latest} />}
      <Action>
        <ProfileCardAddButton
          accessibilityLabel={i18n._('Add measurements')}
          onPress={() => navigate('BodyEvolution')}
        />
      </Action>
    </ProfileCard>
  );
}

type EvolutionProps = ReturnType<typeof useMyEvolutionData>;

function Evolution({ bodyMeasurements, bodyObjective, bodyStartingPoint, isLoading }: EvolutionProps) {
  const { colors, margins } = useTheme();
  const { periodButtons, selectedPeriodButtonKey, setSelectedPeriodButtonKey } = useMyEvolutionPeriod();
  const [selectedBodyPart, setSelectedBodyPart] = useState<BodyPartKey>('weight');

  const weekly = useMyWeeklyBodyMeasurements(useHasBeen(selectedPeriodButtonKey === 'WEEKS'));
  const monthly = useMyMonthlyBodyMeasurements(useHasBeen(selectedPeriodButtonKey === 'MONTH'));
  const means = { DAYS: undefined, WEEKS: weekly, MONTH: monthly }[selectedPeriodButtonKey];
  const periods = means?.measurements;

  const days = useMemo(
    () => getBodyPartMeasurements('measurementCalendarDate', selectedBodyPart, bodyMeasurements),
    [selectedBodyPart, bodyMeasurements],
  );
  const points = useMemo(
    () => getBodyPartMeasurements('periodStartCalendarDate', selectedBodyPart, periods) ?? days?.slice(0, DRAWN_POINTS),
    [selectedBodyPart, periods, days],
  );

  function renderGraph() {
    if (isLoading || means?.isLoading) return <Loader color={colors.text.card} />;
    if (means?.retry) return <ListFailure refetch={means.retry} />;
    return (
      <MyEvolutionGraph
        bodyPartMeasurementsToDisplay={points}
        bodyPartObjective={bodyObjective?.[selectedBodyPart]}
        bodyField={selectedBodyPart}
        viewMode={selectedPeriodButtonKey}
      />
    );
  }

  return (
    <>
      <ButtonTabList
        tabList={periodButtons}
        selectedTabKey={selectedPeriodButtonKey}
        onChange={setSelectedPeriodButtonKey}
        style={{ marginHorizontal: margins.x4, marginBottom: margins.x4 }}
      />
      <GraphArea>{renderGraph()}</GraphArea>
      <ScrollView
        {...horizontalScroll}
        bounces={false}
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
    </>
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
