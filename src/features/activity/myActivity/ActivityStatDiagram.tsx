import { useLingui } from '@lingui/react';
import { type ReactNode, useState } from 'react';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { DeletionModal } from '~/app/atoms/DeletionModal/DeletionModal';
import { LeftArrowIcon, RightArrowIcon } from '~/app/atoms/icons/interfaceIcons';
import { Loader } from '~/app/atoms/Loader/Loader';
import { useModal } from '~/app/atoms/Modal/useModal';
import type { ActivityKind } from '~/core/schemaEnums';
import type { ActiveTimeForPeriod } from '../documents';
import { type ActivityPeriodType, getSpokenPeriod } from './periodLabels';
import { DiagramBarHeight, StackedDiagramBar } from './StackedDiagramBar';
import { useActivityStatDiagram } from './useActivityStatDiagram';

/** A swipe of so many px, or px per second, browses. */
const SWIPE_LENGTH = 60;
const SWIPE_SPEED = 500;

type ActivityStatDiagramProps = {
  /** Oldest first. */
  activityStats?: ActiveTimeForPeriod[];
  activityPeriodType: ActivityPeriodType;
  selectedActivityKind: ActivityKind | null;
  onPressDeleteActivityKindTime: (startDate: string) => void;
  isLoading: boolean;
  isDeleting: boolean;
  changeSevenDaysActivityStartDate: (start: Date) => void;
  changeSixMonthsActivityStartDate: (start: Date) => void;
};

/** One bar for each day, week or month, made of its kinds of activity. */
export function ActivityStatDiagram({
  onPressDeleteActivityKindTime,
  isLoading,
  isDeleting,
  ...options
}: ActivityStatDiagramProps) {
  const { i18n } = useLingui();
  const { colors } = useTheme();
  const diagram = useActivityStatDiagram(options);
  const deletionModal = useModal();
  const [dayToClear, setDayToClear] = useState<string | null>(null);
  const canDelete = options.activityPeriodType === '7DAYS' && !!options.selectedActivityKind;

  function askForDeletion(startDate: string) {
    setDayToClear(startDate);
    deletionModal.showModal();
  }

  function deleteTime() {
    if (dayToClear) onPressDeleteActivityKindTime(dayToClear);
    deletionModal.hideModal();
  }

  return (
    <Diagram>
      <SwipeArea
        onSwipeLeft={diagram.displayAddArrow ? diagram.addStartDateActivity : undefined}
        onSwipeRight={diagram.displaySubArrow ? diagram.subStartDateActivity : undefined}
      >
        <Window accessible accessibilityRole="image" accessibilityLabel={diagram.description || undefined}>
          {(!isLoading && diagram.periodLabel) || ' '}
        </Window>
        <Row>
          {diagram.displaySubArrow ? (
            <Arrow accessibilityLabel={i18n._('Previous period')} onPress={diagram.subStartDateActivity}>
              <LeftArrowIcon size={14} color={colors.text.iconOverCard} />
            </Arrow>
          ) : (
            <EmptySlot />
          )}
          {diagram.activityStatisticsForDiagram.map(({ tickDateLabel, tickStartDate, bars, ...bar }) => (
            <StackedDiagramBar
              key={tickDateLabel}
              progressions={bars}
              timeInHour={bar.tickValueLabel}
              hasIndicator={bar.isCurrentPeriod}
              topLabel={tickDateLabel}
              isDeleting={isDeleting}
              onPressDeleteButton={canDelete && bars.length > 0 ? () => askForDeletion(tickStartDate) : undefined}
              deleteLabel={`${i18n._('Delete')}, ${getSpokenPeriod(tickStartDate, options.activityPeriodType)}`}
              barBackgroundColor={colors.background.card}
            />
          ))}
          {diagram.activityStatisticsForDiagram.length === 0 && <RoomForBars />}
          {diagram.displayAddArrow ? (
            <Arrow accessibilityLabel={i18n._('Next period')} onPress={diagram.addStartDateActivity}>
              <RightArrowIcon size={14} color={colors.text.iconOverCard} />
            </Arrow>
          ) : (
            <EmptySlot />
          )}
        </Row>
      </SwipeArea>
      {isLoading && (
        <Cover>
          <Loader color={colors.text.card} />
        </Cover>
      )}
      <DeletionModal
        opened={deletionModal.isModalVisible}
        title={i18n._('Deletion')}
        description={i18n._('Are you sure you want to delete this activity time?')}
        onCancel={deletionModal.hideModal}
        onSubmit={deleteTime}
      />
    </Diagram>
  );
}

/** As high as the bars, so that the page doesn't jump when they come. */
const RoomForBars = () => (
  <Unseen>
    <StackedDiagramBar
      progressions={[]}
      timeInHour="-"
      hasIndicator={false}
      topLabel="-"
      isDeleting={false}
      barBackgroundColor="transparent"
    />
  </Unseen>
);

type SwipeAreaProps = { onSwipeLeft?: () => void; onSwipeRight?: () => void; children: ReactNode };

/** Leaves moves up and down to the page. */
function SwipeArea({ onSwipeLeft, onSwipeRight, children }: SwipeAreaProps) {
  const swipe = Gesture.Pan()
    .activeOffsetX([-15, 15])
    .failOffsetY([-10, 10])
    .onEnd(({ translationX, velocityX }) => {
      if (Math.abs(translationX) < SWIPE_LENGTH && Math.abs(velocityX) < SWIPE_SPEED) return;
      const onSwipe = translationX < 0 ? onSwipeLeft : onSwipeRight;
      if (onSwipe) scheduleOnRN(onSwipe);
    });
  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <Content>{children}</Content>
    </GestureDetector>
  );
}

const Diagram = styled.View`
  padding: ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x4}px 0;
`;

const Content = styled.View`
  gap: ${({ theme }) => theme.margins.x3}px;
`;

const Window = styled(AppText)`
  ${({ theme }) => theme.fonts.body_M.css}
  text-align: center;
  color: ${({ theme }) => theme.colors.text.cardSecondary};
`;

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  min-height: ${DiagramBarHeight}px;
`;

const Unseen = styled.View`
  flex: 1;
  flex-direction: row;
  opacity: 0;
`;

const ARROW_WIDTH = 9;

const Arrow = styled(AppPressable).attrs({ activeOpacity: 0.6, hitSlop: 15 })`
  align-items: center;
  width: ${ARROW_WIDTH}px;
  margin-bottom: 20px;
`;

const EmptySlot = styled.View`
  width: ${ARROW_WIDTH}px;
`;

const Cover = styled.View`
  position: absolute;
  inset: 0;
  align-items: center;
  justify-content: center;
  background-color: ${({ theme }) => theme.colors.background.card};
`;
