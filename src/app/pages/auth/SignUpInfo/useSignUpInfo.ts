import { useMutation } from '@apollo/client/react';
import { useDispatch, useSelector } from 'react-redux';
import type { Gender } from '~/core/schemaEnums';
import { setUser } from '~/core/userActions';
import { updateUserMutation } from '~/features/profile/updateUserMutation';
import { userSelector } from '~/features/user/userSlice';

export function useSignUpInfo() {
  const dispatch = useDispatch();
  const user = useSelector(userSelector);
  const [update] = useMutation(updateUserMutation);

  async function updateUser(firstName: string, gender: Gender) {
    const { data } = await update({ variables: { userInput: { firstName, gender } } });
    if (!user || !data?.updateUser) throw new Error('No user');
    dispatch(setUser({ ...user, ...data.updateUser }));
  }

  return { updateUser };
}
