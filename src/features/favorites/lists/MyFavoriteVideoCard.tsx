import { useMemo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { Card } from '~/app/atoms/Card/Card';
import type { FragmentOf } from '~/core/graphql';
import { ThumbnailTemplates } from '~/core/schemaEnums';
import { ContentComponent } from '~/features/catalogue/cards/ContentComponent';
import { getContentInfo } from '~/features/catalogue/contentInfo';
import { PlanAndGoBackButton } from '~/features/planner/planning/PlanButton';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { AppFavoriteVideoContentFragment } from '../documents';

export type FavoriteVideo = FragmentOf<typeof AppFavoriteVideoContentFragment>;

type MyFavoriteVideoCardProps = {
  myFavoriteVideo: FavoriteVideo;
  isOnlyContent?: boolean;
  noConditionalStyle?: boolean;
  /** Offers to plan the video in place of its bookmark. */
  canContentBePlanned?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function MyFavoriteVideoCard({
  myFavoriteVideo,
  isOnlyContent = false,
  noConditionalStyle,
  canContentBePlanned = false,
  style,
}: MyFavoriteVideoCardProps) {
  const info = useMemo(
    () => getContentInfo({ content: myFavoriteVideo, pageContext: NavigationTabRef.Training }),
    [myFavoriteVideo],
  );
  if (!myFavoriteVideo.video) return null;

  const Container = canContentBePlanned ? Card : View;
  return (
    <Container style={style}>
      <ContentComponent
        template={ThumbnailTemplates.SmallImage}
        categoryOrContentOrSessionInfo={info}
        isOnlyContent={isOnlyContent}
        noConditionalStyle={noConditionalStyle}
        showFavoriteButton={!canContentBePlanned}
        withoutShadow={canContentBePlanned}
      />
      {canContentBePlanned && <Plan type="PlannerVideoEvent" contentId={myFavoriteVideo.id} />}
    </Container>
  );
}

const Plan = styled(PlanAndGoBackButton)`
  margin-top: ${({ theme }) => theme.margins.x4}px;
`;
