import { useLingui } from '@lingui/react';
import { memo } from 'react';
import { analytics } from '~/analytics/analytics';
import { ProfileSection } from '~/features/profile/ProfileSection';
import { useLogSectionVisit } from '~/features/profile/useLogSectionVisit';
import { MyEvolutionCard } from './MyEvolutionCard';

/** The body measurements on the Profile tab. */
export const MyEvolutionSection = memo(function MyEvolutionSection(props: { isViewableOnScreen: boolean }) {
  const { i18n } = useLingui();
  useLogSectionVisit({
    ...props,
    logVisit: analytics.logProfileEvolutionVisit,
    logLeave: analytics.logProfileEvolutionLeave,
  });
  return (
    <ProfileSection title={i18n._('My evolution')}>
      <MyEvolutionCard {...props} />
    </ProfileSection>
  );
});
