import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { HTMLText } from '~/app/atoms/HTMLText/HTMLText';
import { ResponsiveContainer } from '~/app/atoms/ResponsiveContainer/ResponsiveContainer';
import type { AppRecipe } from '~/features/recipes/documents';
import { device } from '~/platform/device';
import { NutritionalValues } from './NutritionalValues';
import { getRecipePublicationDatePreviewLabel } from './publicationPreview';

export function DescriptionTab({ recipe }: { recipe: AppRecipe }) {
  const { i18n } = useLingui();
  const { htmlDescription, description, content } = recipe;
  const text =
    htmlDescription?.localized ||
    description?.localized ||
    getRecipePublicationDatePreviewLabel(content?.publicationDate);
  return (
    <Margins>
      <ResponsiveContainer reverseForTablet>
        <NutritionalValues recipe={recipe} />
        {!!text && (
          <About>
            <Title accessibilityRole="header">{i18n._('About recipe')}</Title>
            <HTMLText>{text}</HTMLText>
          </About>
        )}
      </ResponsiveContainer>
    </Margins>
  );
}

const Margins = styled.View`
  padding: 0 ${({ theme }) => theme.margins.x4}px;
`;

const About = styled.View`
  ${device.isTablet ? 'flex: 1;' : ''}
  gap: ${({ theme }) => theme.margins.x4}px;
  margin-top: ${({ theme }) => (device.isTablet ? theme.margins.x4 : theme.margins.x6)}px;
  margin-right: ${({ theme }) => (device.isTablet ? theme.margins.x6 : 0)}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
`;
