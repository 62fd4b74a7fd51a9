import { useLingui } from '@lingui/react';
import styled, { useTheme } from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import type { AppRecipe } from '~/features/recipes/documents';
import { device } from '~/platform/device';

type NutritionalValuesProps = {
  /** The values are those of 100 g. */
  recipe: Pick<AppRecipe, 'portionMass' | 'portionName' | 'calories' | 'protein' | 'carbohydrate' | 'fat'>;
};

export function NutritionalValues({ recipe }: NutritionalValuesProps) {
  const { i18n } = useLingui();
  const { nutrimentCategoryColors } = useTheme();
  const { portionMass, portionName, calories, protein, carbohydrate, fat } = recipe;
  const kilocalories = i18n._('key.abbreviation.kilocalories');
  const grams = i18n._('key.abbreviation.gram');
  const rows = [
    { key: 'calories', name: i18n._('Calories'), value: calories, unit: kilocalories },
    { key: 'protein', name: i18n._('Protein'), value: protein, unit: grams },
    { key: 'carbohydrates', name: i18n._('Carbohydrates'), value: carbohydrate, unit: grams },
    { key: 'fat', name: i18n._('Fat'), value: fat, unit: grams },
  ] as const;

  return (
    <Section>
      <Title accessibilityRole="header">{i18n._('Nutritional values')}</Title>
      <Table>
        <Row>
          <NameCell>
            <Strong>{i18n._('Macronutrients')}</Strong>
          </NameCell>
          {!!portionMass && (
            <PortionCell>
              <Strong>{portionName?.localized || i18n._('OnePortion')}</Strong>
            </PortionCell>
          )}
          <LastCell>
            <Strong>{i18n._('100g')}</Strong>
          </LastCell>
        </Row>
        {rows.map(({ key, name, value, unit }) => (
          <NutrientRow key={key}>
            <NameCell>
              <Dot $color={nutrimentCategoryColors[key]} />
              <AppText>{name}</AppText>
            </NameCell>
            {!!portionMass && (
              <PortionCell>
                <AppText>{join(getPortionValue(value, portionMass), unit)}</AppText>
              </PortionCell>
            )}
            <LastCell>
              <AppText>{join(value, unit)}</AppText>
            </LastCell>
          </NutrientRow>
        ))}
      </Table>
    </Section>
  );
}

const join = (value: number, unit: string) => `${value} ${unit}`;

/** To two decimals. */
const getPortionValue = (value: number, portionMass: number) => Math.round(value * portionMass) / 100;

const Section = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  margin-top: ${({ theme }) => theme.margins.x4}px;
  ${device.isTablet ? 'flex: 1; max-width: 350px;' : ''}
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
`;

const Table = styled.View`
  padding: ${({ theme }) => `${theme.margins.x1}px ${theme.margins.x4}px`};
  border: 1.5px solid ${({ theme }) => theme.colors.background.separatorOverPage};
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
`;

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
  padding: ${({ theme }) => theme.margins.x2}px 0;
`;

const NutrientRow = styled(Row)`
  border-top-width: 1px;
  border-top-color: ${({ theme }) => theme.colors.background.separatorOverPage};
`;

/** Never narrower than its text: a long name of the portion breaks instead. */
const NameCell = styled.View`
  flex: 1 0 auto;
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const PortionCell = styled.View`
  flex-shrink: 1;
  align-items: flex-end;
`;

const LastCell = styled(PortionCell)`
  flex: 0 0 80px;
`;

const Strong = styled(AppText)`
  ${({ theme }) => theme.fonts.title_S.css}
  text-align: right;
`;

const Dot = styled.View<{ $color: string }>`
  width: 8px;
  height: 8px;
  border-radius: 4px;
  background-color: ${({ $color }) => $color};
`;
