import styled from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';

export const ImagePresentation = ({ image }: { image: { url: string } }) => <Picture source={image.url} />;

const Picture = styled(AppImage)`
  width: 100%;
  aspect-ratio: 0.77;
  margin-bottom: ${({ theme }) => theme.margins.x4}px;
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
  background-color: ${({ theme }) => theme.colors.background.components.PhotoPlaceholder};
`;
