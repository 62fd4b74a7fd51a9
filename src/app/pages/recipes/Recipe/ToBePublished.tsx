import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import type { AppRecipe } from '~/features/recipes/documents';
import { getRecipePublicationDatePreviewLabel } from './publicationPreview';

/** In place of what is only told later. */
export function ToBePublished({ recipe: { content } }: { recipe: AppRecipe }) {
  const { i18n } = useLingui();
  return (
    <Text>{getRecipePublicationDatePreviewLabel(content?.publicationDate) ?? i18n._('Recipe to be published')}</Text>
  );
}

const Text = styled(AppText)`
  padding: ${({ theme }) => theme.margins.x4}px;
`;
