import type { ComponentProps } from 'react';
import { View, type ViewProps } from 'react-native';
import styled from 'styled-components/native';
import { Banner } from '~/app/atoms/Banner/Banner';
import { Spacer } from '~/app/atoms/Spacer/Spacer';
import type { SearchContentType } from '~/core/schemaEnums';
import { PresentationBlock } from '~/features/catalogue/presentation/PresentationBlock';
import { FiltersResultsHeader } from '~/features/search/filters/FiltersResultsHeader';
import { filtersTypeBySearchContentType } from '~/features/search/filters/filterableSearchContentType';
import type { NavigationTabRef } from '~/navigation/NavigationTabRef';
import type { Category } from './documents';

type CategoryHeaderProps = Pick<ComponentProps<typeof FiltersResultsHeader>, 'addScroll'> & {
  onLayout: ViewProps['onLayout'];
  category: Category;
  /** What the search looks for, where there is one. */
  searchedType: SearchContentType | undefined;
  pageContext: NavigationTabRef;
};

/** What stands over the category's list, and scrolls with it. */
export function CategoryHeader({ category, searchedType, pageContext, addScroll, onLayout }: CategoryHeaderProps) {
  const { id, displayName, description, presentationImage, presentationVideo } = category;
  return (
    <View onLayout={onLayout}>
      {presentationImage?.url ? (
        <Banner thumbnailUrl={presentationImage.url} noShadow={presentationImage.hasIntegratedText} />
      ) : null}
      <Block>
        <Presentation presentation={{ id, description, video: presentationVideo }} />
        {searchedType ? (
          <FiltersResultsHeader
            filterableSearchContentType={{ kind: 'GLOBAL', contentType: searchedType }}
            filters={{
              filtersType: filtersTypeBySearchContentType[searchedType],
              categoryId: id,
              categoryDisplayName: displayName,
              pageContext,
              redirectionOnSubmit: 'GoBack',
            }}
            addScroll={addScroll}
          />
        ) : (
          <Spacer verticalUnit={4} />
        )}
      </Block>
    </View>
  );
}

const Presentation = styled(PresentationBlock)`
  padding-top: ${({ theme }) => theme.margins.x4}px;
`;

const Block = styled.View`
  min-height: ${({ theme }) => theme.margins.x4}px;
  background-color: ${({ theme }) => theme.colors.background.page};
`;
