import { type StyleProp, View, type ViewStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppImage } from '~/app/atoms/AppImage/AppImage';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';

type ComplementaryItem = {
  /** Of the file or meal plan. */
  subContentId: string;
  imageUrl: string;
  title: string;
};

type ComplementaryContentsProps = {
  complementaryContents: ComplementaryItem[];
  headerTitle: string;
  onPress: (item: ComplementaryItem) => void;
  style?: StyleProp<ViewStyle>;
};

/** What goes with a content, as a card of rows to press. */
export const ComplementaryContents = ({
  complementaryContents,
  headerTitle,
  onPress,
  style,
}: ComplementaryContentsProps) => (
  <Column style={style}>
    <Header accessibilityRole="header">{headerTitle}</Header>
    <Rows>
      {complementaryContents.map(item => (
        <Row key={item.subContentId} onPress={() => onPress(item)}>
          <Picture source={item.imageUrl} />
          <Title>{item.title}</Title>
        </Row>
      ))}
    </Rows>
  </Column>
);

type SubContent = {
  id: string;
  title: { localized: string };
  mainImage: { url: string; appDetailUrl?: string | null };
};

export const toComplementaryItem = ({ id, title, mainImage }: SubContent): ComplementaryItem => ({
  subContentId: id,
  imageUrl: mainImage.appDetailUrl || mainImage.url,
  title: title.localized,
});

const Column = styled(View)`
  gap: ${({ theme }) => theme.margins.x6}px;
`;

const Header = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
`;

const Rows = styled(Card)`
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Row = styled(AppPressable)`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Picture = styled(AppImage)`
  width: 60px;
  height: 60px;
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
  background-color: ${({ theme }) => theme.colors.background.components.PhotoPlaceholder};
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  flex: 1;
  color: ${({ theme }) => theme.colors.text.card};
`;
