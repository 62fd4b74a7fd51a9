/*
 * Joins the list of sections with refreshing, scrolling and the logging of visits.
 * `useMyProfileSections` supplies the sections and the refresh state. Once the viewable items have
 * loaded, `useFocusOnSection` scrolls to the section that the route's params ask for. The list,
 * that hook and the return to the top share one ref, so it must stay attached to the list.
 */
import { useScrollToTop } from '@react-navigation/native';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { useFlatListItemsViewability } from '~/app/atoms/ListViewability/useFlatListItemsViewability';
import { PageList } from '~/app/atoms/PageList/PageList';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { useScrollViewDisablerContext } from '~/app/atoms/ScrollViewDisabler/ScrollViewDisablerProvider';
import { useRerenderOnDayChange } from '~/core/dates/useRerenderOnDayChange';
import { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import type { TabScreenProps } from '~/navigation/routes';
import { GearButton } from './GearButton';
import { useFocusOnSection } from './useFocusOnSection';
import { useMyProfileSections } from './useMyProfileSections';

/** All about the user, section by section. */
export function MyProfilePage({ route: { params } }: TabScreenProps<'MyProfile'>) {
  const { colors } = useTheme();
  const { sections, onRefresh, refreshing } = useMyProfileSections();
  // The list scrolls only while this shared context allows it.
  const { scrollEnabled } = useScrollViewDisablerContext();
  // The loading flag is meant for the focus hook, so it is taken out before the rest is spread
  // onto the list as props.
  const { hasLoadedViewableItems, ...viewability } = useFlatListItemsViewability();
  const { scrollViewRef, focusProps } = useFocusOnSection({ hasLoadedViewableItems, sections, params });
  // Brings the list back to its top when the user presses the tab that is already open.
  useScrollToTop(scrollViewRef);
  useRerenderOnDayChange();
  useLogVisit({ logVisit: analytics.logProfileVisit, logLeave: analytics.logProfileLeave });
  return (
    <PageWithHeader
      navigationTabRef={NavigationTabRef.Profile}
      headerRightNode={<GearButton onPress={() => navigate('MyAccount')} />}
      withHeaderBottomShadow
    >
      <PageList
        ref={scrollViewRef}
        data={sections}
        {...viewability}
        {...focusProps}
        scrollEnabled={scrollEnabled}
        keyboardShouldPersistTaps="handled"
        onRefresh={onRefresh}
        refreshing={refreshing}
        topBounceBackgroundColor={colors.background.header}
      />
    </PageWithHeader>
  );
}
