import { useLingui } from '@lingui/react';
import { useState } from 'react';
import { useChange } from '~/core/client/useChange';
import { toast } from '~/core/errors/toast';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { updateUserMutation } from '~/features/profile/updateUserMutation';
import type { ScreenProps } from '~/navigation/routes';
import { useProfilePicture } from './useProfilePicture';

export function useModifyProfile({ route, navigation }: ScreenProps<'ModifyProfile'>) {
  const { i18n } = useLingui();
  const { me } = route.params;
  const [firstName, updateFirstName] = useState(me.firstName ?? '');
  const [gender, updateGender] = useState(me.gender);
  const [validationErrors, setValidationErrors] = useState<{ gender?: string; firstName?: string }>({});
  const [updateUser] = useChange(updateUserMutation);
  const { saveProfilePicture, ...picture } = useProfilePicture(me.gender);

  /** Tells whether the server has what the form shows. */
  async function savePersonalInfo() {
    if (firstName === (me.firstName ?? '') && gender === me.gender) return true;
    setValidationErrors({
      gender: gender ? undefined : i18n._('No gender'),
      firstName: firstName.trim() ? undefined : i18n._('Empty first name'),
    });
    if (!gender || !firstName.trim()) return false;
    const { data } = await updateUser({ userInput: { firstName, gender } });
    return !!data;
  }

  // The client has told of what failed. It stays on the page for another try.
  const [updateProfile, isUpdating] = useLoadingCallback(async () => {
    if (!(await savePersonalInfo()) || !(await saveProfilePicture())) return;
    toast.showSuccess(i18n._('Saved changes'));
    if (navigation.isFocused()) navigation.goBack();
  });

  return {
    ...picture,
    firstName,
    updateFirstName,
    gender,
    updateGender,
    validationErrors,
    updateProfile,
    isUpdating,
  };
}
