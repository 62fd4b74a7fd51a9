import type { StyleProp, ViewStyle } from 'react-native';
import type { SharedValue } from 'react-native-reanimated';
import { DisplayedContentType } from '~/core/schemaEnums';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import { getContentThumbnailInfo } from '../cardFacts';
import { ThumbnailInfoCard } from '../cards/ThumbnailInfoCard';
import { type CardContent, getContentThumbnailUrl, getProgramInformation } from '../contentFacts';
import { AnimatedCard, useCarouselAnimation } from './AnimatedCard';
import { BottomButtonsCarouselProgramCard } from './BottomButtonsCarouselProgramCard';
import { THUMBNAIL_ASPECT_RATIO } from './carouselCards';

type CarouselProgramCardProps = {
  index: number;
  content: CardContent & { program?: { portraitTeaserVideoId?: string | null } | null };
  categoryId?: string;
  scrollX: SharedValue<number>;
  style?: StyleProp<ViewStyle>;
  /** Runs once the program's page is open. */
  onAfterPress?: () => void;
};

export function CarouselProgramCard({
  index,
  content,
  categoryId,
  scrollX,
  style,
  onAfterPress,
}: CarouselProgramCardProps) {
  const animatedStyle = useCarouselAnimation(index, scrollX);
  const { program, promotionalLabel, publicationDate } = content;

  function open() {
    if (program) navigate('Program', { pageContext: NavigationTabRef.Training, id: program.id, categoryId });
    onAfterPress?.();
  }

  return (
    <AnimatedCard style={[animatedStyle, style]}>
      <ThumbnailInfoCard
        imageUrl={getContentThumbnailUrl(content, { shouldGetListUrl: false })}
        portraitVideoId={program?.portraitTeaserVideoId}
        thumbnailInfo={getContentThumbnailInfo('program', getProgramInformation(content))}
        name={program?.title.localized}
        hasIntegratedText={program?.image?.hasIntegratedText}
        aspectRatio={THUMBNAIL_ASPECT_RATIO}
        thumbnailSize="BIG"
        centerFrontContent
        cardSize="normal"
        promotionalLabel={promotionalLabel}
        publicationDate={publicationDate}
        contentType={DisplayedContentType.Program}
        renderFooter={BottomButtonsCarouselProgramCard}
        onPress={open}
      />
    </AnimatedCard>
  );
}
