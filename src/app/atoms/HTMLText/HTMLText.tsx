import { type StyleProp, Text, type TextStyle } from 'react-native';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { type HtmlBlock, type InlineTag, parseHtml } from './parseHtml';

const bold: TextStyle = { fontWeight: '700' };
const italic: TextStyle = { fontStyle: 'italic' };
const looks: Record<InlineTag, TextStyle> = {
  b: bold,
  strong: bold,
  i: italic,
  em: italic,
  u: { textDecorationLine: 'underline' },
};

const BULLET = '•';

type HTMLTextProps = {
  /** HTML of a few sentences. */
  children: string;
  baseStyle?: StyleProp<TextStyle>;
};

/** A text whose emphasis, paragraphs and lists were written as HTML. */
export const HTMLText = ({ children, baseStyle }: HTMLTextProps) => (
  <Blocks>
    {parseHtml(children).map((block, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the blocks of a text never move
      <Block key={index} {...block} style={baseStyle} />
    ))}
  </Blocks>
);

function Block({ isItem, pieces, style }: HtmlBlock & { style: HTMLTextProps['baseStyle'] }) {
  const words = pieces.map(({ text, tags }, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of a text never move
    <Text key={index} style={tags.map(tag => looks[tag])}>
      {text}
    </Text>
  ));
  if (!isItem) return <AppText style={style}>{words}</AppText>;
  return (
    <Item>
      <AppText style={style}>{BULLET}</AppText>
      <ItemText style={style}>{words}</ItemText>
    </Item>
  );
}

const Blocks = styled.View`
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const Item = styled.View`
  flex-direction: row;
  gap: ${({ theme }) => theme.margins.x2}px;
`;

const ItemText = styled(AppText)`
  flex: 1;
`;
