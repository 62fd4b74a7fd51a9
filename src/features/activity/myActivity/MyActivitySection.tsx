import { useLingui } from '@lingui/react';
import { memo } from 'react';
import { ProfileSection } from '~/features/profile/ProfileSection';
import { MyActivityCard, type MyActivityCardProps } from './MyActivityCard';

/** The activity on the Profile tab. Its page gives it what `useMyActivitySection` knows. */
export const MyActivitySection = memo(function MyActivitySection(props: MyActivityCardProps) {
  const { i18n } = useLingui();
  return (
    <ProfileSection title={i18n._('My activity')}>
      <MyActivityCard {...props} />
    </ProfileSection>
  );
});
