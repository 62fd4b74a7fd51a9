import { useLingui } from '@lingui/react';
import type { ReactNode } from 'react';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import type { StoreSection } from '~/features/shoppingList/storeSections';

type IngredientsCardHeaderProps = {
  title: string;
  /** Null for all of them. */
  storeSection: StoreSection | null;
  progression: { boughtIngredientsCount: number; totalIngredientsCount: number };
  /** Stands at the right while there are ingredients. */
  children?: ReactNode;
};

/** "My list", and how much of it is bought: "Groceries 2/5". */
export function IngredientsCardHeader({
  title,
  storeSection,
  progression: { boughtIngredientsCount, totalIngredientsCount },
  children,
}: IngredientsCardHeaderProps) {
  const { i18n } = useLingui();
  const sectionName = storeSection?.displayName.localized ?? i18n._('All ingredients');
  const progressionLabel = `${sectionName} ${boughtIngredientsCount}/${totalIngredientsCount}`;
  return (
    <Row>
      <Titles>
        <Title accessibilityRole="header">{title}</Title>
        {totalIngredientsCount > 0 && <Progression>{progressionLabel}</Progression>}
      </Titles>
      {totalIngredientsCount > 0 && children}
    </Row>
  );
}

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Titles = styled.View`
  flex: 1;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
  color: ${({ theme }) => theme.colors.text.card};
`;

const Progression = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.cardSecondary};
`;
