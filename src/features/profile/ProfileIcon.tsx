import styled, { useTheme } from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { ProfileIcon as PersonIcon } from '~/app/atoms/icons/tabIcons';
import { useMyProfilePicture } from './useMyProfilePicture';

const SIZE = 40;

/** The user's picture beside a text or, without one, anybody's. */
export function ProfileIcon() {
  const { colors } = useTheme();
  const { profilePicture, onLoadError } = useMyProfilePicture();
  return profilePicture ? (
    <Picture testID="profile-icon-loaded" source={profilePicture.url} onError={onLoadError} />
  ) : (
    <Nobody testID="profile-icon-default">
      <PersonIcon solid size={SIZE / 2} color={colors.text.iconOverModal} />
    </Nobody>
  );
}

const Picture = styled(AppImage)`
  width: ${SIZE}px;
  height: ${SIZE}px;
  border-radius: ${SIZE / 2}px;
`;

const Nobody = styled.View`
  align-items: center;
  justify-content: center;
  width: ${SIZE}px;
  height: ${SIZE}px;
  border-radius: ${SIZE / 2}px;
  background-color: ${({ theme }) => theme.colors.background.components.PhotoPlaceholder};
`;
