/*
 * Supplies what a list needs to draw catalogue records: a key, a cell and a separator. A cell
 * first checks that the record's template is handled, then takes its place in the columns, and
 * inside it the item type and the template choose the card. Lists of different looks can therefore
 * share the same functions.
 */
import { memo } from 'react';
import styled from 'styled-components/native';
import { ThumbnailTemplates } from '~/core/schemaEnums';
import { getContentThumbnailInfo } from '../cardFacts';
import { CompactTemplate } from '../cards/CompactTemplate';
import { ContentBigThumbnail } from '../cards/ContentBigThumbnail';
import { shouldCoverShowTitle } from '../contentFacts';
import type { CategoryOrContentOrSessionInfo } from '../contentInfo';
import { handledThumbnailTemplates } from '../home/ThumbnailList';
import { ColumnItemContainer } from './ColumnItemContainer';
import { ContentComponent } from './ContentComponent';
import { ContentThumbnail } from './ContentThumbnail';
import { getIsGridLayoutFromItemType } from './columns';

type Info = CategoryOrContentOrSessionInfo;

/** The cell of one record. Of a look that this app doesn't know, nothing is drawn. */
export const renderItem = ({ item }: { item: Info }) => <Cell info={item} />;

export const keyExtractor = ({ id }: Info) => id;

/**
 * Memoised on the `info` object itself, so a record has to be replaced, not changed in place, for
 * its cell to be drawn again.
 */
const Cell = memo(({ info }: { info: Info }) => {
  const { id, itemType, thumbnailTemplate } = info;
  // Comes before the container, so a skipped record leaves no padding or test id behind.
  if (!thumbnailTemplate || !handledThumbnailTemplates.includes(thumbnailTemplate)) return null;
  return (
    <ColumnItemContainer
      isGridLayout={getIsGridLayoutFromItemType(thumbnailTemplate, itemType)}
      testID={`item.${itemType}.${id}`}
    >
      <Card info={info} />
    </ColumnItemContainer>
  );
});

function Card({ info }: { info: Info }) {
  const { itemType, thumbnailTemplate, title, thumbnailUrl, onPress, promotionalLabel, publicationDate } = info;
  // Goes only to the compact and big cards. Programs and meal plans always get the plain title,
  // and `ContentComponent` makes this choice itself.
  const imageTitle = shouldCoverShowTitle(info) ? title : undefined;
  const thumbnailInfo = getContentThumbnailInfo(itemType, info.programInformation, info.mealPlanInformation);
  const shared = { imageUrl: thumbnailUrl, onPress, promotionalLabel, publicationDate, thumbnailInfo };

  // The type is asked before the template: a program with the compact template still gets a
  // `ContentThumbnail`, not a `CompactTemplate`.
  if (itemType === 'program' || itemType === 'mealPlan') {
    return (
      <ContentThumbnail
        {...shared}
        itemType={itemType}
        name={title}
        hasIntegratedText={info.hasIntegratedText}
        thumbnailSize="SMALL"
      />
    );
  }
  if (thumbnailTemplate === ThumbnailTemplates.Compact) {
    return <CompactTemplate categoryOrContentOrSessionInfo={info} imageTitle={imageTitle} />;
  }
  if (thumbnailTemplate === ThumbnailTemplates.BigImage) {
    return (
      <ContentBigThumbnail {...shared} itemType={itemType} title={title} imageTitle={imageTitle} cardSize="small" />
    );
  }
  // Takes every other handled template, so one newly added to `handledThumbnailTemplates` appears
  // as a wide picture until it has a branch above.
  return <ContentComponent categoryOrContentOrSessionInfo={info} />;
}

export const ItemSeparatorComponent = styled.View`
  height: ${({ theme }) => theme.margins.x4}px;
`;
