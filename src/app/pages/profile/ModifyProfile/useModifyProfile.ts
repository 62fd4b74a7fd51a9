/*
 * Holds the form's values and saves them in two steps: name and gender first, then the photo. The
 * page closes only when both steps report success, and a step with nothing to send counts as a
 * success. `saved` outlives a failed attempt, so the next one doesn't send again what the server
 * already accepted.
 */
import { useLingui } from '@lingui/react';
import { useRef, useState } from 'react';
import { useChange } from '~/core/client/useChange';
import { toast } from '~/core/errors/toast';
import { useLoadingCallback } from '~/core/hooks/useLoadingCallback';
import { updateUserMutation } from '~/features/profile/updateUserMutation';
import type { ScreenProps } from '~/navigation/routes';
import { useProfilePicture } from './useProfilePicture';

export function useModifyProfile({ route, navigation }: ScreenProps<'ModifyProfile'>) {
  const { i18n } = useLingui();
  const { me } = route.params;
  /** As the server has it: the photo may fail after the name was accepted. */
  const saved = useRef({ firstName: me.firstName ?? '', gender: me.gender });
  const [firstName, updateFirstName] = useState(saved.current.firstName);
  const [gender, updateGender] = useState(me.gender);
  const [validationErrors, setValidationErrors] = useState<{ gender?: string; firstName?: string }>({});
  const [updateUser] = useChange(updateUserMutation);
  // `saveProfilePicture` is kept back because it has to wait for the personal data. The rest goes
  // to the page unchanged.
  const { saveProfilePicture, ...picture } = useProfilePicture(me.gender);

  /** Tells whether the server has what the form shows. */
  async function savePersonalInfo() {
    // Comes before the checks, so that someone without a gender can still change just the photo.
    if (firstName === saved.current.firstName && gender === saved.current.gender) return true;
    setValidationErrors({
      gender: gender ? undefined : i18n._('No gender'),
      firstName: firstName.trim() ? undefined : i18n._('Empty first name'),
    });
    if (!gender || !firstName.trim()) return false;
    const { data } = await updateUser({ userInput: { firstName, gender } });
    // Moves only on success: once "Ada L." is accepted, typing "Ada" counts as a change.
    if (data) saved.current = { firstName, gender };
    return !!data;
  }

  // The client has told of what failed. It stays on the page for another try.
  const [updateProfile, isUpdating] = useLoadingCallback(async () => {
    if (!(await savePersonalInfo()) || !(await saveProfilePicture())) return;
    toast.showSuccess(i18n._('Saved changes'));
    // The user may have left during the save, and going back would then close some other page.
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
