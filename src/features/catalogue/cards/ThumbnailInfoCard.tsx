/*
 * Shows one of three sides over a picture: short texts, a list of facts, or a teaser video. The
 * side is the card's central state: the info button flips between texts and facts, the play button
 * switches to the teaser, and the teaser's end or a first fetch that fails brings the picture
 * back. The teaser is fetched at the press, not on mount, and kept for later presses. Callers may
 * replace the info button with a footer, which gets the same handlers and decides what to draw
 * from the flags passed along.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useCallback, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { adaptLabelForAnalytics } from '~/analytics/labels';
import { recordSilently } from '~/core/errors/recordSilently';
import { useFocusedAndActiveEffect } from '~/core/hooks/useFocusedAndActiveEffect';
import { DisplayedContentType } from '~/core/schemaEnums';
import type { BaseVideo } from '~/features/video/documents';
import { useFetchFreshVideoCallback } from '~/features/video/useFetchFreshVideoCallback';
import type { ContentThumbnailInfo } from '../cardFacts';
import type { Text } from '../contentFacts';
import { AnnouncementBadge, type CardSize } from './CardBadge';
import { CardPicture } from './CardPicture';
import { CardTeaser, PROGRAM_CARD_GRADIENT } from './CardTeaser';
import { CardSurface } from './cardSurface';
import { InfoCardBack } from './InfoCardBack';
import { InfoCardFront } from './InfoCardFront';
import type { ThumbnailSize } from './infoCardSizes';

/** What the buttons of a card's own footer need. */
export type InfoCardFooter = {
  onPressInfo: () => void;
  onPlayButtonPress: () => void;
  isVideoPlaying: boolean;
  /**
   * Check this before offering play: without a video id, a press switches sides but fetches
   * nothing.
   */
  isVideoAvailable: boolean;
  isInfoIconFilled: boolean;
};

type ThumbnailInfoCardProps = {
  imageUrl: string;
  onPress: () => void;
  thumbnailInfo: ContentThumbnailInfo;
  thumbnailSize: ThumbnailSize;
  /** Width over height. */
  aspectRatio: number;
  /**
   * Besides being shown, it is the card's accessibility label and a condition for logging a teaser
   * start.
   */
  name?: string;
  /** The picture shows the name already. */
  hasIntegratedText?: boolean;
  portraitVideoId?: string | null;
  contentType: typeof DisplayedContentType.Program | typeof DisplayedContentType.MealPlan;
  cardSize?: CardSize;
  promotionalLabel?: Text | null;
  publicationDate?: string | null;
  /** Draws the row at the lower end, in place of the info button. */
  renderFooter?: (footer: InfoCardFooter) => ReactNode;
  centerFrontContent?: boolean;
  style?: StyleProp<ViewStyle>;
};

/**
 * Exactly one is shown at a time, so facts and teaser can't overlap.
 */
type Side = 'image' | 'full-description' | 'portrait-video';

/** The card of a program or a meal plan: its picture, its facts on the back, and its teaser. */
export function ThumbnailInfoCard({
  imageUrl,
  onPress,
  thumbnailInfo,
  thumbnailSize,
  aspectRatio,
  name,
  hasIntegratedText = false,
  portraitVideoId,
  contentType,
  cardSize,
  promotionalLabel,
  publicationDate,
  renderFooter,
  centerFrontContent,
  style,
}: ThumbnailInfoCardProps) {
  const [side, setSide] = useState<Side>('image');
  // Keeps one identity over all renders, because it is handed to an effect hook. A new function
  // each time could run the effect again and throw the card back to its picture.
  const showImage = useCallback(() => setSide('image'), []);
  useFocusedAndActiveEffect(showImage);
  const { contentId, thumbnailTitles, thumbnailDescriptionsList } = thumbnailInfo;
  const { teaser, fetchTeaser } = useTeaser(portraitVideoId, {
    // Looks at the side current when the fetch fails, not at the press. If the user has opened the
    // facts meanwhile, they stay open.
    onFail: () => setSide(current => (current === 'portrait-video' ? 'image' : current)),
  });
  const logStart = useLogTeaserStart({ contentId, name, contentType });

  // The start is logged before the fetch, so a press counts even if the video can't be had. The
  // side changes at once too, and CardTeaser gets an undefined video until the first fetch is
  // done.
  function onPlayButtonPress() {
    logStart();
    setSide('portrait-video');
    void fetchTeaser();
  }

  function onPressInfo() {
    // The same button leads back, and only the way to the facts is logged.
    if (side !== 'image') return showImage();
    // Without a contentId nothing is logged, but the card still turns.
    if (contentId && contentType === DisplayedContentType.Program) {
      void analytics.logPressInfoProgramCard({ programId: contentId });
    } else if (contentId) void analytics.logPressInfoMealPlanCard({ mealPlanId: contentId });
    setSide('full-description');
  }

  // Used on the picture and facts sides only, which is why isVideoPlaying can be a constant false.
  // The teaser side puts a spacer in its place.
  const footerNode = renderFooter?.({
    onPressInfo,
    onPlayButtonPress,
    isVideoPlaying: false,
    isVideoAvailable: Boolean(portraitVideoId),
    isInfoIconFilled: side === 'full-description',
  });

  // The picture stays mounted on every side and gives the card its size, as the texts and facts
  // are positioned absolutely over it.
  return (
    <View style={style}>
      <CardSurface accessibilityLabel={name ?? thumbnailTitles.title} onPress={onPress}>
        <CardPicture url={imageUrl} aspectRatio={aspectRatio}>
          <LinearGradient {...PROGRAM_CARD_GRADIENT} style={StyleSheet.absoluteFill} pointerEvents="none" />
        </CardPicture>
        <AnnouncementBadge size={cardSize} publicationDate={publicationDate} promotionalLabel={promotionalLabel} />
      </CardSurface>
      {side === 'image' && (
        <InfoCardFront
          name={hasIntegratedText ? undefined : name}
          mainDescription={thumbnailTitles}
          thumbnailSize={thumbnailSize}
          isContentCentered={centerFrontContent}
          onPressInfo={onPressInfo}
          footerNode={footerNode}
        />
      )}
      {side === 'full-description' && (
        <InfoCardBack
          name={name}
          fullDescription={thumbnailDescriptionsList}
          thumbnailSize={thumbnailSize}
          onPressContent={onPress}
          onPressInfo={onPressInfo}
          footerNode={footerNode}
        />
      )}
      {side === 'portrait-video' && (
        <>
          <CardTeaser video={teaser} aspectRatio={aspectRatio} onPress={onPress} onEnd={showImage} />
          <InfoCardFront
            mainDescription={thumbnailTitles}
            thumbnailSize={thumbnailSize}
            footerNode={<RoomForPauseButton />}
            bottomOffset={3}
            pointerEvents="none"
          />
        </>
      )}
    </View>
  );
}

/** The player draws the button, under these texts. */
const RoomForPauseButton = styled.View`
  width: 48px;
`;

/** Asked for at each press, so that its address is new. Until then the one from before plays. */
function useTeaser(id: string | null | undefined, { onFail }: { onFail: () => void }) {
  const fetchFreshVideo = useFetchFreshVideoCallback();
  const [teaser, setTeaser] = useState<BaseVideo>();

  async function fetchTeaser() {
    // Neither a teaser nor onFail follows in this case.
    if (!id) return;
    try {
      const video = await fetchFreshVideo(id);
      // An empty result leaves the earlier teaser in place.
      if (video) setTeaser(video);
    } catch (error) {
      // The user has been told.
      recordSilently('Fetching video in program card player')(error);
      // Tests the teaser as it was at the press. On a first failure there is nothing to play, so
      // the card turns back; after an earlier success the old video plays on.
      if (!teaser) onFail();
    }
  }
  return { teaser, fetchTeaser };
}

type Started = Pick<ThumbnailInfoCardProps, 'name' | 'contentType'> & { contentId?: string };

/** Once for each card. */
function useLogTeaserStart({ contentId, name, contentType }: Started) {
  // A ref, since logging needn't render the card again.
  const hasLogged = useRef(false);
  return () => {
    // Returning before the flag is set lets a later press still log, once name and id have
    // arrived.
    if (hasLogged.current || !name || !contentId) return;
    hasLogged.current = true;
    const label = adaptLabelForAnalytics(name, 30);
    if (contentType === DisplayedContentType.Program) {
      void analytics.logVideoProgramCardStarted({ programName: label, programId: contentId });
    } else void analytics.logVideoMealPlanCardStarted({ mealPlanName: label, mealPlanId: contentId });
  };
}
