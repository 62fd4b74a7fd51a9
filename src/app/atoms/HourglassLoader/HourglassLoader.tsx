import type { ViewProps } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { AnimatedHourglass } from './AnimatedHourglass';

type HourglassLoaderProps = ViewProps & {
  /** Of the hourglass, in px. */
  height: number;
  color: string;
  description?: string;
};

/** Shown while the app works something out for the user. */
export const HourglassLoader = ({ height, color, description, ...props }: HourglassLoaderProps) => (
  <Centered {...props}>
    <AnimatedHourglass size={height} color={color} />
    {!!description && <Description $color={color}>{description}</Description>}
  </Centered>
);

const Centered = styled.View`
  align-items: center;
  justify-content: center;
`;

const Description = styled(AppText)<{ $color: string }>`
  ${({ theme }) => theme.fonts.title_M.css}
  color: ${({ $color }) => $color};
  text-align: center;
`;
