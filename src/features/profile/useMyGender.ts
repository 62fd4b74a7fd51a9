import { useQuery } from '@apollo/client/react';
import { useFirebaseUser } from '~/features/user/useFirebaseUser';
import { GET_MY_GENDER } from './documents';

export function useMyGender({ skip = false } = {}) {
  const isSignedIn = useFirebaseUser() !== null;
  const { data, ...query } = useQuery(GET_MY_GENDER, { fetchPolicy: 'cache-first', skip: skip || !isSignedIn });
  return { gender: data?.me?.gender, ...query };
}
