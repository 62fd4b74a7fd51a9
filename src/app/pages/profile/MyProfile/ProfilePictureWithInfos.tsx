/*
 * Draws the head of the profile: picture, greeting and first name, with the yearly activity below.
 * Profile and picture come from separate hooks, and the section can be drawn without either. If
 * there is no picture address, the default for the gender takes its place, and without a first
 * name the greeting stands alone.
 */
import { useLingui } from '@lingui/react';
import styled from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { GlobalActivity } from '~/features/activity/yearly/GlobalActivity';
import { getGenderDefaultPicture } from '~/features/profile/getGenderDefaultPicture';
import { useMyProfile } from '~/features/profile/useMyProfile';
import { useMyProfilePicture } from '~/features/profile/useMyProfilePicture';
import { navigate } from '~/navigation/navigate';

export function ProfilePictureWithInfos() {
  const { i18n } = useLingui();
  // Undefined as long as there is no profile data, so each use below has to allow for that.
  const me = useMyProfile().data?.me;
  // The image reports a failed load to the hook that supplied its address.
  const { profilePicture, onLoadError } = useMyProfilePicture();
  return (
    <>
      <Surface>
        <Picture
          testID="profile-picture-image"
          source={profilePicture?.url ?? getGenderDefaultPicture(me?.gender)}
          onError={onLoadError}
        />
        {/* Whoever helps a user asks for a long press here. */}
        <Greeting
          accessible={false}
          accessibilityRole={undefined}
          tabIndex={-1}
          activeOpacity={1}
          onLongPress={() => navigate('Debug')}
        >
          <Hello>{i18n._('Hello!')}</Hello>
          {!!me?.firstName && <FirstName numberOfLines={2}>{me.firstName}</FirstName>}
        </Greeting>
      </Surface>
      <GlobalActivity userCreatedAt={me?.createdAt} />
    </>
  );
}

/** Goes on where the page's header ends. */
const Surface = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme }) => theme.margins.x4}px;
  background-color: ${({ theme }) => theme.colors.background.header};
`;

/**
 * Half of 70 as the radius gives a circle.
 */
const Picture = styled(AppImage)`
  width: 70px;
  height: 70px;
  border-radius: 35px;
  background-color: ${({ theme }) => theme.colors.background.components.PhotoPlaceholder};
`;

/**
 * Fills the width beside the picture, so a long name wraps there and the long press works across
 * the whole area. Where it is used, it is kept from screen readers and keyboard focus, and its
 * full opacity means that a touch shows no effect.
 */
const Greeting = styled(AppPressable)`
  flex: 1;
`;

const Hello = styled(AppText)`
  ${({ theme }) => theme.fonts.body_L.css}
  color: ${({ theme }) => theme.colors.text.components.MyProfileHelloText};
`;

const FirstName = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  color: ${({ theme }) => theme.colors.text.overHeader};
`;
