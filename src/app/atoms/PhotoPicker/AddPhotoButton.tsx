import { useLingui } from '@lingui/react';
import { ActivityIndicator } from 'react-native';
import { CameraIcon } from '~/app/atoms/icons/interfaceIcons';
import { RoundButton, type RoundButtonProps } from '~/app/atoms/RoundButton/RoundButton';

type AddPhotoButtonProps = Omit<RoundButtonProps, 'children'> & {
  iconSize: number;
  iconColor: string;
  isLoading?: boolean;
};

export function AddPhotoButton({ iconSize, iconColor, isLoading = false, ...props }: AddPhotoButtonProps) {
  const { i18n } = useLingui();
  return (
    <RoundButton accessibilityLabel={i18n._('Add a photo')} aria-busy={isLoading} {...props}>
      {isLoading ? (
        <ActivityIndicator color={iconColor} />
      ) : (
        <CameraIcon type="filled" size={iconSize} color={iconColor} />
      )}
    </RoundButton>
  );
}
