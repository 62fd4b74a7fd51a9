import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { getIconButtonSizePixels } from '~/app/atoms/IconButton/iconButtonSizes';
import { HeaderCrossFade } from './HeaderCrossFade';

export const PlainHeaderTitle = ({ title }: { title: string }) => (
  <BetweenButtons accessible accessibilityRole="header" accessibilityLabel={title}>
    <HeaderCrossFade>
      {color => (
        <Title numberOfLines={2} $color={color}>
          {title}
        </Title>
      )}
    </HeaderCrossFade>
  </BetweenButtons>
);

const BetweenButtons = styled.View`
  flex-shrink: 1;
  margin: 0 ${({ theme }) => theme.margins.x4 + getIconButtonSizePixels('medium').total + theme.margins.x2}px;
`;

const Title = styled(AppText)<{ $color: string }>`
  ${({ theme }) => theme.fonts.header_title.css}
  text-align: center;
  color: ${({ theme, $color }) => $color || theme.colors.text.overMedia};
`;
