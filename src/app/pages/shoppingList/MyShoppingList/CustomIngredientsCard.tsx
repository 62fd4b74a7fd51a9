import { useLingui } from '@lingui/react';
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { Card } from '~/app/atoms/Card/Card';
import { useModal } from '~/app/atoms/Modal/useModal';
import { Spacer } from '~/app/atoms/Spacer/Spacer';
import { getCustomIngredientsShoppingListSelector } from '~/features/shoppingList/shoppingListSelectors';
import type { StoreSection } from '~/features/shoppingList/storeSections';
import { CustomIngredientModal } from './CustomIngredientModal';
import { DeleteAllButton } from './DeleteAllButton';
import { IngredientsCardHeader } from './IngredientsCardHeader';
import { ShoppingListIngredientRows } from './ShoppingListIngredientRow';
import { useSelectorAtRest } from './useSelectorAtRest';

/** What the user has written on the list for one section, or for all. */
export function CustomIngredientsCard({ storeSection }: { storeSection: StoreSection | null }) {
  const { i18n } = useLingui();
  const selector = useMemo(() => getCustomIngredientsShoppingListSelector(storeSection?.ref), [storeSection?.ref]);
  const { progression } = useSelector(selector);
  const { shoppingListCustomIngredientsList } = useSelectorAtRest(selector);
  const { isModalVisible, showModal, hideModal } = useModal();

  return (
    <Card>
      <IngredientsCardHeader
        title={i18n._('My personalized shopping list')}
        storeSection={storeSection}
        progression={progression}
      >
        <DeleteAllButton
          deletionType="custom"
          question={i18n._('Do you really want to delete your personalized shopping list?')}
        />
      </IngredientsCardHeader>
      <Spacer verticalUnit={4} />
      <AppButton outline title={i18n._('Add an ingredient')} onPress={showModal} />
      {shoppingListCustomIngredientsList.length > 0 && <Spacer verticalUnit={4} />}
      <ShoppingListIngredientRows items={shoppingListCustomIngredientsList} />

      <CustomIngredientModal isVisible={isModalVisible} hideModal={hideModal} />
    </Card>
  );
}
