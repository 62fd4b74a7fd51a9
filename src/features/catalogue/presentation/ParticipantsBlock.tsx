import { useLingui } from '@lingui/react';
import { useMemo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import styled, { useTheme } from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppText } from '~/app/atoms/AppText/AppText';
import { useMyGender } from '~/features/profile/useMyGender';
import { getParticipantsLabel, getRandomFalseUsers, type ParticipantsLabelSize } from './participants';

const MOST_AVATARS = 3;
const AVATAR_SIZE = 32;
const AVATAR_DISTANCE = 20;

type ParticipantsBlockProps = {
  enrolledUserCount: number;
  /** Of the content that was joined. It always shows the same faces. */
  id: string;
  labelSize?: ParticipantsLabelSize;
  /** That of the surface below; the page's when left out. */
  participantBorderColor?: string;
  style?: StyleProp<ViewStyle>;
};

/** How many users joined a content, beside some faces. */
export function ParticipantsBlock({
  enrolledUserCount,
  id,
  labelSize = 'NORMAL',
  participantBorderColor,
  style,
}: ParticipantsBlockProps) {
  // Follows the language.
  useLingui();
  const { deprecated_mono01 } = useTheme().colors;
  const borderColor = participantBorderColor ?? deprecated_mono01;
  const { gender } = useMyGender();
  const avatarCount = Math.min(enrolledUserCount, MOST_AVATARS);
  const avatars = useMemo(() => getRandomFalseUsers(avatarCount, id, gender), [avatarCount, id, gender]);
  return (
    <Row style={style}>
      {avatarCount > 0 && (
        <Avatars>
          {avatars.map((avatar, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the faces never change places
            <Avatar key={index} source={avatar} style={{ borderColor, left: index * AVATAR_DISTANCE }} />
          ))}
        </Avatars>
      )}
      <Label $isSmall={labelSize === 'SMALL'}>{getParticipantsLabel(enrolledUserCount, labelSize)}</Label>
    </Row>
  );
}

const Row = styled(View)`
  flex-direction: row;
  align-items: center;
`;

const Avatars = styled.View`
  width: 72px;
  height: ${AVATAR_SIZE}px;
  margin-right: ${({ theme }) => theme.margins.x2}px;
`;

const Avatar = styled(AppImage)`
  position: absolute;
  width: ${AVATAR_SIZE}px;
  height: ${AVATAR_SIZE}px;
  border-width: 2px;
  border-radius: ${AVATAR_SIZE / 2}px;
`;

const Label = styled(AppText)<{ $isSmall: boolean }>`
  flex: 1;
  min-width: ${({ $isSmall }) => ($isSmall ? 40 : 0)}px;
`;
