import type { ViewProps } from 'react-native';
import styled from 'styled-components/native';
import { useActionListButtonWidth } from './ActionListContext';
import { IconButtonWithLabel, type IconButtonWithLabelProps } from './IconButtonWithLabel';

/** What features put into an `ActionList`. */
export const ActionIconButtonWithLabel = ({ style, ...props }: IconButtonWithLabelProps) => (
  <ActionIconContainer style={style}>
    <IconButtonWithLabel {...props} />
  </ActionIconContainer>
);

/** A square as wide as the list around it says, larger where its label needs it. Outside a list it fits its content. */
export function ActionIconContainer(props: ViewProps) {
  return <Container {...props} $width={useActionListButtonWidth()} />;
}

const Container = styled.View<{ $width?: number }>`
  align-items: center;
  justify-content: center;
  ${({ theme, $width }) =>
    $width ? `min-width: ${$width}px; min-height: ${$width}px; padding: 0 ${theme.margins.x1}px;` : ''}
`;
