import { View } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';

/** What a recipe needs, one below the other. */
export const RecipeItemsList = ({ title, itemsLabels }: { title?: string | null; itemsLabels: string[] }) => (
  <View>
    {!!title && <Title accessibilityRole="header">{title}</Title>}
    {itemsLabels.map((label, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the same thing may be needed twice, and the rows keep no state
      <Item key={index}>
        <Bullet />
        <Label>{label}</Label>
      </Item>
    ))}
  </View>
);

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  margin-bottom: ${({ theme }) => theme.margins.x2}px;
`;

const Item = styled.View`
  flex-direction: row;
  gap: ${({ theme }) => theme.margins.x2}px;
  padding: ${({ theme }) => theme.margins.x1}px 0;
`;

/** Level with the first line. */
const Bullet = styled.View`
  width: 3px;
  height: 3px;
  margin-top: 10px;
  border-radius: 1.5px;
  background-color: ${({ theme }) => theme.colors.text.overPage};
`;

const Label = styled(AppText)`
  flex: 1;
`;
