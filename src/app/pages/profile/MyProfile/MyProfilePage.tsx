import { useLingui } from '@lingui/react';
import { useNavigation } from '@react-navigation/native';
import { ProfileIcon } from '~/app/atoms/icons/tabIcons';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { Welcome } from '../../Welcome';
import { GearButton } from './GearButton';

export function MyProfilePage() {
  const { i18n } = useLingui();
  const navigation = useNavigation();
  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.Profile}
      headerRightNode={<GearButton onPress={() => navigation.navigate('MyAccount')} />}
      withHeaderBottomShadow
    >
      <Welcome Icon={ProfileIcon} text={i18n._('Your progress will show here.')} />
    </PageWithHeader>
  );
}
