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

/** A cell as wide as the list around it says. Outside a list it has the size of its content. */
export function ActionIconContainer(props: ViewProps) {
  return <Container {...props} $width={useActionListButtonWidth()} />;
}

const Container = styled.View<{ $width?: number }>`
  align-items: center;
  justify-content: center;
  ${({ $width }) => ($width ? `width: ${$width}px; aspect-ratio: 1;` : '')}
`;
