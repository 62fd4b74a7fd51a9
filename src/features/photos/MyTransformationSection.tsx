import { useLingui } from '@lingui/react';
import { memo } from 'react';
import { analytics } from '~/analytics/analytics';
import { ProfileSection } from '~/features/profile/ProfileSection';
import { useLogSectionVisit } from '~/features/profile/useLogSectionVisit';
import { MyTransformationCard } from './MyTransformationCard';

/** The photos of the user's body on the Profile tab. */
export const MyTransformationSection = memo(function MyTransformationSection(props: { isViewableOnScreen: boolean }) {
  const { i18n } = useLingui();
  useLogSectionVisit({
    ...props,
    logVisit: analytics.logMyTransformationVisit,
    logLeave: analytics.logMyTransformationLeave,
  });
  return (
    <ProfileSection title={i18n._('My transformation')}>
      <MyTransformationCard {...props} />
    </ProfileSection>
  );
});
