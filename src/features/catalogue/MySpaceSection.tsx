import type { ComponentProps } from 'react';
import type { ViewProps } from 'react-native';
import styled from 'styled-components/native';
import { PressableLabel } from '~/app/atoms/PressableLabel/PressableLabel';

type MySpaceSectionProps = ViewProps &
  Pick<ComponentProps<typeof PressableLabel>, 'label' | 'onPress' | 'disabled' | 'labelRightNode'> & {
    /** The section holds a row that brings its own spacing. */
    gapHandledByListPadding?: boolean;
  };

/** A titled block of a home page. With a node beside its title, the title can't be pressed. */
export const MySpaceSection = ({
  label,
  onPress,
  disabled,
  labelRightNode,
  gapHandledByListPadding = false,
  children,
  ...view
}: MySpaceSectionProps) => (
  <Section {...view} $hasOwnGaps={!gapHandledByListPadding}>
    <Title
      label={label}
      onPress={labelRightNode ? undefined : onPress}
      disabled={disabled}
      labelRightNode={labelRightNode}
    />
    {children}
  </Section>
);

const Section = styled.View<{ $hasOwnGaps: boolean }>`
  width: 100%;
  gap: ${({ theme, $hasOwnGaps }) => ($hasOwnGaps ? theme.margins.x4 : 0)}px;
  margin-bottom: ${({ theme, $hasOwnGaps }) => ($hasOwnGaps ? theme.margins.x8 : 0)}px;
`;

const Title = styled(PressableLabel)`
  padding: 0 ${({ theme }) => theme.margins.x4}px;
`;
