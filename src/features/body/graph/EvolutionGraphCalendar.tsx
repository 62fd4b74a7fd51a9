import { useLingui } from '@lingui/react';
import { memo, useRef } from 'react';
import { ScrollView } from 'react-native';
import styled from 'styled-components/native';
import { radioKeys } from '~/app/atoms/AppPressable/arrowKeys';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { InlineCalendarElement } from '~/app/atoms/InlineCalendar/InlineCalendarElement';
import { type EvolutionPeriod, getCalendarDateLabels } from '../evolutionPeriods';
import type { BodyPartMeasurementToDisplay } from '../getBodyPartMeasurements';

type EvolutionGraphCalendarProps = {
  /** Newest first. */
  bodyPartMeasurements: BodyPartMeasurementToDisplay[];
  centralPointIndex: number;
  onCalendarDateChange: (calendarDate: string) => void;
  viewMode: EvolutionPeriod;
};

/** The dates of the graph's points: a press brings one to the middle. It begins at its end. */
export function EvolutionGraphCalendar({
  bodyPartMeasurements,
  centralPointIndex,
  onCalendarDateChange,
  viewMode,
}: EvolutionGraphCalendarProps) {
  const strip = useRef<ScrollView>(null);
  return (
    <ScrollView
      ref={strip}
      {...horizontalScroll}
      contentContainerStyle={{ flexGrow: 1, justifyContent: 'center' }}
      onContentSizeChange={() => strip.current?.scrollToEnd({ animated: false })}
    >
      <Dates accessibilityRole="radiogroup" {...radioKeys}>
        {bodyPartMeasurements
          .map(({ measurementDate }, index) => (
            <EvolutionCalendarDate
              key={measurementDate}
              calendarDate={measurementDate}
              isSelected={index === centralPointIndex}
              onCalendarDatePress={onCalendarDateChange}
              viewMode={viewMode}
            />
          ))
          .reverse()}
      </Dates>
    </ScrollView>
  );
}

type EvolutionCalendarDateProps = {
  calendarDate: string;
  isSelected: boolean;
  onCalendarDatePress: (calendarDate: string) => void;
  viewMode: EvolutionPeriod;
};

const EvolutionCalendarDate = memo(function EvolutionCalendarDate({
  calendarDate,
  isSelected,
  onCalendarDatePress,
  viewMode,
}: EvolutionCalendarDateProps) {
  // Its month follows the language.
  useLingui();
  return (
    <InlineCalendarElement
      {...getCalendarDateLabels(calendarDate, viewMode)}
      isSelected={isSelected}
      onPress={() => onCalendarDatePress(calendarDate)}
      style={{ minWidth: 48, paddingLeft: 8, paddingRight: 8 }}
    />
  );
});

const Dates = styled.View`
  flex-direction: row;
`;
