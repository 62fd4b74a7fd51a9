import { type StyleProp, View, type ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { TimerIcon } from '~/app/atoms/icons/contentIcons';
import { timeToString } from '~/core/dates/formatDates';
import { CardSurface } from '../cards/cardSurface';
import { shouldCoverShowTitle } from '../contentFacts';
import type { CategoryOrContentOrSessionInfo } from '../contentInfo';
import { CategoryThumbnail } from './CategoryThumbnail';

type ContentComponentProps = {
  categoryOrContentOrSessionInfo: CategoryOrContentOrSessionInfo;
  style?: StyleProp<ViewStyle>;
};

/** A wide picture with the whole title under it, however long. */
export function ContentComponent({ categoryOrContentOrSessionInfo: info, style }: ContentComponentProps) {
  const { title, time, isDone = false, thumbnailUrl, tag, canHaveCoverTitle, onPress } = info;
  return (
    <View style={style}>
      <CardSurface accessibilityLabel={title} onPress={onPress}>
        <CategoryThumbnail
          imageUrl={thumbnailUrl}
          isDone={isDone}
          name={shouldCoverShowTitle(info) ? title : undefined}
          tag={tag}
        />
      </CardSurface>
      {!canHaveCoverTitle && (title || time) ? <TitleRow title={title} time={time} onPress={onPress} /> : null}
    </View>
  );
}

type TitleRowProps = Pick<CategoryOrContentOrSessionInfo, 'title' | 'time' | 'onPress'>;

function TitleRow({ title, time, onPress }: TitleRowProps) {
  const { overPageSecondary } = useTheme().colors.text;
  return (
    // Screen readers have the picture's button.
    <Row accessible={false} accessibilityRole="none" tabIndex={-1} activeOpacity={0.8} onPress={onPress}>
      {title ? <Title>{title}</Title> : null}
      {time ? (
        <Time $isAlone={!title}>
          <TimerIcon size={12} color={overPageSecondary} />
          <TimeText>{timeToString(time)}</TimeText>
        </Time>
      ) : null}
    </Row>
  );
}

const Row = styled(AppPressable)`
  flex-direction: row;
  align-items: center;
  justify-content: space-between;
  margin: ${({ theme }) => theme.margins.x2}px 0;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  flex: 1;
  color: ${({ theme }) => theme.colors.text.overPage};
`;

const Time = styled.View<{ $isAlone: boolean }>`
  flex-direction: row;
  align-items: center;
  align-self: flex-start;
  margin-left: ${({ theme, $isAlone }) => ($isAlone ? 0 : theme.margins.x4)}px;
`;

const TimeText = styled(AppText)`
  ${({ theme }) => theme.fonts.body_M.css}
  margin-left: ${({ theme }) => theme.margins.x1}px;
  color: ${({ theme }) => theme.colors.text.overPageSecondary};
`;
