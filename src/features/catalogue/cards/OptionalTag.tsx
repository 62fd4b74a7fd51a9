/*
 * Lays a one-line flag over the upper right of a picture, and renders nothing for a missing or
 * empty label. It is positioned absolutely, so it belongs inside the picture's surface, which
 * still gets the touches.
 */
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';

/** A label at the right edge of a card's picture. */
export const OptionalTag = ({ label }: { label?: string }) =>
  label ? (
    <Flag pointerEvents="none">
      <Label numberOfLines={1}>{label}</Label>
    </Flag>
  ) : null;

/**
 * Long labels stop at 70% of the parent's width.
 */
const Flag = styled.View`
  position: absolute;
  top: ${({ theme }) => theme.margins.x4}px;
  right: 0;
  max-width: 70%;
  padding: ${({ theme }) => `${theme.margins.x1}px ${theme.margins.x2}px`};
  background-color: ${({ theme }) => theme.colors.background.card};
  ${({ theme }) => getShadowStyle('default', theme)}
`;

const Label = styled(AppText)`
  ${({ theme }) => theme.fonts.body_L.css}
  color: ${({ theme }) => theme.colors.text.card};
`;
