/*
 * Sets a lower-cased label between two lines. The label takes the width it needs, and the lines
 * share the rest equally, which keeps it in the middle.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';

/** A rule with a word in its middle. */
export const SeparatorWithLabel = ({ label, style }: { label: string; style?: StyleProp<ViewStyle> }) => (
  <Row style={style}>
    <Line />
    <Label>{label.toLowerCase()}</Label>
    <Line />
  </Row>
);

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  width: 100%;
  margin: ${({ theme }) => theme.margins.x6}px 0;
`;

/**
 * In a row of 300 px, a label that takes 100 px with its margins leaves 100 px for each line.
 */
const Line = styled.View`
  flex: 1;
  height: 1px;
  background-color: ${({ theme }) => theme.colors.background.separatorOverPage};
`;

const Label = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XL.css}
  margin: 0 ${({ theme }) => theme.margins.x4}px;
  color: ${({ theme }) => theme.colors.text.overMedia};
`;
