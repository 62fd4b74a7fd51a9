import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { ThumbnailTemplates } from '~/core/schemaEnums';
import { getContentThumbnailInfo } from '../cardFacts';
import type { CategoryOrContentOrSessionInfo } from '../contentInfo';
import { CompactTemplate } from './CompactTemplate';
import { ContentBigThumbnail } from './ContentBigThumbnail';
import { ContentThumbnail } from './ContentThumbnail';
import { isProgramOrFile, useContentConditionalStyle } from './useContentConditionalStyle';

type ContentComponentProps = {
  template?: ThumbnailTemplates;
  categoryOrContentOrSessionInfo: CategoryOrContentOrSessionInfo;
  /** The card is alone in its row. */
  isOnlyContent?: boolean;
  /** Painted over the picture. */
  imageTitle?: string;
  style?: StyleProp<ViewStyle>;
  showFavoriteButton?: boolean;
  rightActionNode?: ReactNode;
  /** The card is as wide as its parent. */
  noConditionalStyle?: boolean;
  labelAndDurationTextColor?: string;
  withoutShadow?: boolean;
};

/** The card of one entry in a row, in the look of the row's template. */
export function ContentComponent({
  isOnlyContent = false,
  noConditionalStyle = false,
  style,
  ...card
}: ContentComponentProps) {
  const { margins } = useTheme();
  const { itemType } = card.categoryOrContentOrSessionInfo;
  const { containerWidth, contentMarginRight } = useContentConditionalStyle(
    card.template,
    isOnlyContent,
    isProgramOrFile(itemType),
  );
  return (
    <View
      style={[
        { marginRight: noConditionalStyle ? 0 : contentMarginRight, paddingHorizontal: isOnlyContent ? margins.x4 : 0 },
        style,
      ]}
    >
      <View style={{ width: noConditionalStyle ? undefined : containerWidth }}>
        <CardOfTemplate {...card} />
      </View>
    </View>
  );
}

type CardOfTemplateProps = Omit<ContentComponentProps, 'isOnlyContent' | 'noConditionalStyle' | 'style'>;

function CardOfTemplate({
  template,
  categoryOrContentOrSessionInfo: info,
  imageTitle,
  showFavoriteButton,
  rightActionNode,
  labelAndDurationTextColor,
  withoutShadow,
}: CardOfTemplateProps) {
  const { itemType, promotionalLabel, publicationDate, tag, onPress, thumbnailUrl } = info;
  if (template === ThumbnailTemplates.Compact) {
    return <CompactTemplate categoryOrContentOrSessionInfo={info} imageTitle={imageTitle} />;
  }
  const shared = { imageUrl: thumbnailUrl, onPress, imageTitle, tag, itemType, promotionalLabel, publicationDate };
  if (template === ThumbnailTemplates.SmallImage) {
    return (
      <ContentThumbnail
        {...shared}
        title={info.canHaveCoverTitle ? undefined : info.title}
        name={info.title}
        isDone={info.isDone ?? false}
        durationInSeconds={info.time}
        contentId={info.id}
        isFavorite={info.isFavorite}
        imageTitleStyle={styles.coverTitle}
        showFavoriteButton={showFavoriteButton}
        rightActionNode={rightActionNode}
        labelAndDurationTextColor={labelAndDurationTextColor}
        withoutShadow={withoutShadow}
      />
    );
  }
  return (
    <ContentBigThumbnail
      {...shared}
      title={info.title}
      hasIntegratedText={info.hasIntegratedText}
      cardSize="small"
      thumbnailInfo={getContentThumbnailInfo(itemType, info.programInformation, info.mealPlanInformation)}
    />
  );
}

const styles = StyleSheet.create({ coverTitle: { textAlign: 'left' } });
