import { useLingui } from '@lingui/react';
import { NutritionChefHatIcon } from '~/app/atoms/icons/contentIcons';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { Welcome } from '../../Welcome';

export function NutritionPage() {
  const { i18n } = useLingui();
  return (
    <PageWithHeader navigationTabRef={NavigationTabRef.Nutrition} withHeaderBottomShadow>
      <Welcome Icon={NutritionChefHatIcon} text={i18n._('Good food for good days starts here.')} />
    </PageWithHeader>
  );
}
