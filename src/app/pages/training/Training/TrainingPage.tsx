import { useLingui } from '@lingui/react';
import { DropIcon } from '~/app/atoms/icons/tabIcons';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { Welcome } from '../../Welcome';

export function TrainingPage() {
  const { i18n } = useLingui();
  return (
    <PageWithHeader navigationTabRef={NavigationTabRef.Training} withHeaderBottomShadow>
      <Welcome Icon={DropIcon} text={i18n._('Your next workout starts here.')} />
    </PageWithHeader>
  );
}
