import { useLingui } from '@lingui/react';
import { useDispatch } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { DeletionModal } from '~/app/atoms/DeletionModal/DeletionModal';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { TrashIcon } from '~/app/atoms/icons/interfaceIcons';
import { useModal } from '~/app/atoms/Modal/useModal';
import { emptyCustomShoppingList, emptyRecipesList } from '~/features/shoppingList/shoppingListSlice';

type DeleteAllButtonProps = {
  /** All recipes, or all that the user has written down. The others stay, with their ticks. */
  deletionType: 'recipe' | 'custom';
  question: string;
};

export function DeleteAllButton({ deletionType, question }: DeleteAllButtonProps) {
  const { i18n } = useLingui();
  const dispatch = useDispatch();
  const { isModalVisible, showModal, hideModal } = useModal();

  function deleteAll() {
    if (deletionType === 'recipe') {
      void analytics.logRecipesDeletedFromShoppingList({ origin: 'shoppingList' });
      dispatch(emptyRecipesList());
    } else {
      void analytics.logCustomIngredientsDeletedFromShoppingList();
      dispatch(emptyCustomShoppingList());
    }
    hideModal();
  }

  return (
    <>
      <IconButton accessibilityLabel={i18n._('Delete all')} size="small" variant="secondary" onPress={showModal}>
        {icon => <TrashIcon outline {...icon} />}
      </IconButton>
      <DeletionModal opened={isModalVisible} title={question} onCancel={hideModal} onSubmit={deleteAll} />
    </>
  );
}
