import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { analytics } from '~/analytics/analytics';
import { userSelector } from './userSlice';

/** Tells analytics the gender of each user who signs in or changes it. */
export function useLogGender() {
  const user = useSelector(userSelector);

  useEffect(() => {
    if (user?.gender) void analytics.setGender(user.gender);
  }, [user]);
}
