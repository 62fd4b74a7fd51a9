/*
 * Two bars of the same shape, one pressable with a shadow and one a plain view. What both share
 * belongs in the common css, so that they keep looking alike.
 */
import styled, { css } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';

/**
 * A radius beyond half the height gives round ends: 48px needs only 24.
 */
const shape = css`
  flex-direction: row;
  align-items: center;
  min-height: 48px;
  gap: ${({ theme }) => theme.margins.x2}px;
  padding: ${({ theme }) => `${theme.margins.x2}px ${theme.margins.x4}px`};
  border-radius: 100px;
`;

/** A bar that leads to the filters page. */
export const SearchBarButton = styled(AppPressable)`
  ${shape}
  background-color: ${({ theme }) => theme.colors.background.components.FilterSearchBarWhenButton};
  ${({ theme }) => getShadowStyle('default', theme)}
`;

/** A bar to type in. */
export const SearchBarField = styled.View`
  ${shape}
  background-color: ${({ theme }) => theme.colors.background.components.FilterSearchBarWhenField};
`;
