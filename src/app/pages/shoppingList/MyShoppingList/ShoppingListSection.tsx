/*
 * Shows one scene of the ingredients tab: the card with the recipes' ingredients, the card with
 * the user's own, and a button to finish shopping. Which card comes first depends on a selector
 * read with the ticks of the last pause, so the cards do not swap under the user's finger.
 * Finishing goes through a confirmation dialog, and only its button empties the list.
 */
import { useLingui } from '@lingui/react';
import { useMemo } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { useModal } from '~/app/atoms/Modal/useModal';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';
import { PageScrollView } from '~/app/atoms/PageScrollView/PageScrollView';
import { useHasJustChanged } from '~/core/hooks/useValueAtRest';
import { useShoppingListContext } from '~/features/shoppingList/ShoppingListContext';
import {
  getAreOnlyCustomIngredientsToBuySelector,
  isShoppingListEmptySelector,
} from '~/features/shoppingList/shoppingListSelectors';
import { emptyShoppingList } from '~/features/shoppingList/shoppingListSlice';
import type { StoreSection } from '~/features/shoppingList/storeSections';
import { CustomIngredientsCard } from './CustomIngredientsCard';
import { QrnRecipesIngredientsCard } from './QrnRecipesIngredientsCard';
import { useSelectorAtRest } from './useSelectorAtRest';

/** What there is to buy in one section of a shop, or in all. */
export function ShoppingListSection({ storeSection }: { storeSection: StoreSection | null }) {
  const { i18n } = useLingui();
  const { recipesById } = useShoppingListContext();
  // Kept until the recipes or the section's ref change. The order of the cards is therefore
  // decided per section: the user's own card can lead in one and come second in another.
  const selector = useMemo(
    () => getAreOnlyCustomIngredientsToBuySelector(recipesById, storeSection?.ref),
    [recipesById, storeSection?.ref],
  );
  const areOnlyCustomIngredientsToBuy = useSelectorAtRest(selector);
  // Presses are ignored right after a swap, since a finger aimed at one card would land on the
  // other.
  const haveCardsJustMoved = useHasJustChanged(areOnlyCustomIngredientsToBuy);
  // Read live and for the whole list, not for this section: the finish button also shows in a
  // section that has nothing to buy.
  const isEmpty = useSelector(isShoppingListEmptySelector);
  const { isModalVisible, showModal, hideModal } = useModal();

  // The keys let React move the cards instead of mounting them anew, so they keep their state when
  // swapped. The array is made at each render, so reversing it in place below does not carry over
  // to the next one.
  const cards = [
    <QrnRecipesIngredientsCard key="recipes" storeSection={storeSection} />,
    <CustomIngredientsCard key="custom" storeSection={storeSection} />,
  ];
  return (
    <PageScrollView>
      <Column pointerEvents={haveCardsJustMoved ? 'none' : 'auto'}>
        {areOnlyCustomIngredientsToBuy ? cards.reverse() : cards}
        {!isEmpty && (
          <FinishBox>
            <AppButton title={i18n._('Finish shopping')} onPress={showModal} />
          </FinishBox>
        )}
      </Column>
      <FinishShoppingModal isVisible={isModalVisible} hideModal={hideModal} />
    </PageScrollView>
  );
}

/**
 * Rendered outside the condition on isEmpty, so it is still mounted to close itself after the list
 * has been emptied.
 */
function FinishShoppingModal({ isVisible, hideModal }: { isVisible: boolean; hideModal: () => void }) {
  const { i18n } = useLingui();
  const dispatch = useDispatch();

  // The single place here that empties the list. Closing the dialog any other way only calls
  // hideModal and leaves the list as it was.
  function finish() {
    dispatch(emptyShoppingList());
    hideModal();
    void analytics.logEmptyShoppingList();
  }

  return (
    <ModalWithTitle
      title={i18n._('Are you sure you have finished shopping?')}
      visible={isVisible}
      onRequestClose={hideModal}
    >
      <ModalContent>
        <ModalText>{i18n._("Your shopping list will be reset so make sure you haven't forgotten anything!")}</ModalText>
        <AppButton title={i18n._('Validate')} onPress={finish} />
      </ModalContent>
    </ModalWithTitle>
  );
}

const Column = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme }) => `${theme.margins.x6}px ${theme.margins.x4}px ${theme.margins.x4}px`};
`;

const FinishBox = styled.View`
  margin: ${({ theme }) => theme.margins.x4}px 0;
`;

const ModalContent = styled.View`
  width: 100%;
  gap: ${({ theme }) => theme.margins.x6}px;
`;

const ModalText = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.modal};
`;
