import { useLingui } from '@lingui/react';
import { useRef, useState } from 'react';
import { FlatList } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { horizontalScroll } from '~/app/atoms/HorizontalScroll/horizontalScroll';
import { ChronoButton } from '../rest/ChronoButton';
import { useRestTimeModalContext } from '../rest/RestTimeModalContext';
import type { SeriesItem } from '../sessionDocuments';

/** Series side by side: how often to repeat, and the rest that follows. */
export function ExerciseSeries({ repetitionsSeriesItem }: { repetitionsSeriesItem: readonly SeriesItem[] }) {
  const list = useRef<FlatList<SeriesItem>>(null);
  return (
    <FlatList
      ref={list}
      {...horizontalScroll}
      bounces={false}
      data={repetitionsSeriesItem}
      keyExtractor={({ id }) => id}
      ItemSeparatorComponent={Separator}
      // The rest begins all the same.
      onScrollToIndexFailed={() => undefined}
      renderItem={({ item, index }) => (
        <ExerciseSeriesItem item={item} onScroll={() => list.current?.scrollToIndex({ index, viewPosition: 0.5 })} />
      )}
    />
  );
}

type ExerciseSeriesItemProps = {
  item: SeriesItem;
  /** Brings it to the middle of the list. */
  onScroll: () => void;
};

function ExerciseSeriesItem({ item, onScroll }: ExerciseSeriesItemProps) {
  const { i18n } = useLingui();
  const { isRestTimeModalOpened, getTimerIsRunning, openRestTimeModal } = useRestTimeModalContext();
  const [hasBeenValidated, setHasBeenValidated] = useState(false);
  const { id, repetitions, repetitionsUntilFailure, restTimeSeconds } = item;
  const hasRepetitions = !!repetitions || !!repetitionsUntilFailure;

  function rest(seconds: number) {
    onScroll();
    openRestTimeModal({
      restTimeSeconds: seconds,
      seriesItemId: id,
      onRestSuccess: () => setHasBeenValidated(true),
    });
  }

  return (
    <Column $isAtTop={hasRepetitions}>
      {hasRepetitions && <Repetitions>{repetitionsUntilFailure ? i18n._('Failure') : `${repetitions}X`}</Repetitions>}
      {hasRepetitions && !!restTimeSeconds && <Rule />}
      {!!restTimeSeconds && (
        <Chrono>
          <ChronoButton
            testID="session.exercise_series_item_chrono_button"
            restTimeSeconds={restTimeSeconds}
            hasBeenValidated={hasBeenValidated}
            inProgress={getTimerIsRunning(id)}
            disabled={isRestTimeModalOpened}
            onPress={() => rest(restTimeSeconds)}
          />
        </Chrono>
      )}
    </Column>
  );
}

const Column = styled.View<{ $isAtTop: boolean }>`
  flex: 1;
  align-items: center;
  justify-content: ${({ $isAtTop }) => ($isAtTop ? 'flex-start' : 'flex-end')};
  min-width: 65px;
`;

/** Read from a phone on the floor. */
const Repetitions = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  padding: 0 ${({ theme }) => theme.margins.x2}px;
  text-align: center;
  color: ${({ theme }) => theme.colors.text.card};
`;

const Rule = styled.View`
  width: 24px;
  height: 1.5px;
  margin: ${({ theme }) => theme.margins.x2}px 0;
  background-color: ${({ theme }) => theme.colors.background.separatorOverCard};
`;

const Chrono = styled.View`
  margin: ${({ theme }) => `0 ${theme.margins.x2}px ${theme.margins.x2}px`};
`;

const Separator = styled.View`
  align-self: stretch;
  width: 1.5px;
  margin: 0 ${({ theme }) => theme.margins.x2}px;
  background-color: ${({ theme }) => theme.colors.background.separatorOverCard};
`;
