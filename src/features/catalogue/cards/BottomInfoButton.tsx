import styled, { useTheme } from 'styled-components/native';
import { InfoButton } from '~/app/atoms/InfoButton/InfoButton';
import { getInfoCardLayout, type ThumbnailSize } from './infoCardSizes';

type BottomInfoButtonProps = { thumbnailSize: ThumbnailSize; onPress: () => void; filled: boolean };

export const BottomInfoButton = ({ thumbnailSize, onPress, filled }: BottomInfoButtonProps) => (
  <Button
    color={useTheme().colors.text.overMedia}
    size={getInfoCardLayout(thumbnailSize).icon}
    filled={filled}
    onPress={onPress}
  />
);

const Button = styled(InfoButton)`
  align-self: flex-end;
  margin-bottom: ${({ theme }) => theme.margins.x2}px;
`;
