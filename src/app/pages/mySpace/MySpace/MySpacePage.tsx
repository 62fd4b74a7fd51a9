import { useLingui } from '@lingui/react';
import { HomeIcon } from '~/app/atoms/icons/tabIcons';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { Welcome } from '../../Welcome';

export function MySpacePage() {
  const { i18n } = useLingui();
  return (
    <PageWithHeader navigationTabRef={NavigationTabRef.MySpace} withHeaderBottomShadow>
      <Welcome Icon={HomeIcon} text={i18n._('Your programs, meal plans and favorites will gather here.')} />
    </PageWithHeader>
  );
}
