import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { RightArrowIcon } from '~/app/atoms/icons/interfaceIcons';
import { NumberIcon } from '~/app/atoms/NumberIcon/NumberIcon';
import type { NavigationTabRef } from '~/navigation/NavigationTabRef';
import { navigate } from '~/navigation/navigate';
import type { ListedArticle } from './documents';

type ArticleItemProps = {
  article: ListedArticle;
  index: number;
  isLast: boolean;
  categoryId?: string;
  pageContext: NavigationTabRef;
};

export function ArticleItem({ article: { id, title }, index, isLast, categoryId, pageContext }: ArticleItemProps) {
  const { background, text } = useTheme().colors;
  return (
    <>
      <Row onPress={() => navigate('Article', { id, pageContext, categoryId })}>
        <NumberIcon
          size={22}
          number={index + 1}
          style={{ backgroundColor: background.buttonMain }}
          textStyle={{ color: text.overButtonMain }}
        />
        <Title numberOfLines={1}>{title.localized}</Title>
        <RightArrowIcon size={12} color={text.card} />
      </Row>
      {!isLast && <Line />}
    </>
  );
}

const Row = styled(AppPressable)`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x3}px;
  padding: ${({ theme }) => theme.margins.x4}px 0;
`;

const Title = styled(AppText)`
  flex: 1;
  color: ${({ theme }) => theme.colors.text.card};
`;

const Line = styled.View`
  height: 1px;
  background-color: ${({ theme }) => theme.colors.background.separatorOverCard};
`;
