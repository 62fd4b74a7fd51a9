import { Fragment } from 'react';
import styled from 'styled-components/native';
import { Frame } from './Frame';
import { ListItem, type ListItemProps } from './ListItem';

type SectionProps = { title: string; data: readonly Omit<ListItemProps, 'style'>[] };

/** Titled entries. Nothing at all when there are none. */
export function Section({ title, data }: SectionProps) {
  if (data.length === 0) return null;
  return (
    <Frame title={title}>
      {data.map((item, index) => (
        <Fragment key={item.label}>
          {index > 0 && <Line />}
          <SpacedItem {...item} $isLast={index === data.length - 1} />
        </Fragment>
      ))}
    </Frame>
  );
}

const Line = styled.View`
  height: 1px;
  background-color: ${({ theme }) => theme.colors.background.separatorOverCard};
`;

const SpacedItem = styled(ListItem)<{ $isLast: boolean }>`
  padding: ${({ theme, $isLast }) => `${theme.margins.x4}px 0 ${$isLast ? 0 : theme.margins.x4}px`};
`;
