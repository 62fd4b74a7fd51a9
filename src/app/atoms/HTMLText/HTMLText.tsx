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
  /** Links are plain words without it. */
  onPressLink?: (address: string) => unknown;
};

/** A text whose emphasis, links, paragraphs and lists were written as HTML. */
export const HTMLText = ({ children, baseStyle, onPressLink }: HTMLTextProps) => (
  <Blocks>
    {parseHtml(children).map((block, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the blocks of a text never move
      <Block key={index} {...block} style={baseStyle} onPressLink={onPressLink} />
    ))}
  </Blocks>
);

type BlockProps = HtmlBlock & Pick<HTMLTextProps, 'onPressLink'> & { style: HTMLTextProps['baseStyle'] };

function Block({ isItem, pieces, style, onPressLink }: BlockProps) {
  const words = pieces.map(({ text, tags, link }, index) => (
    <Text
      // biome-ignore lint/suspicious/noArrayIndexKey: the pieces of a text never move
      key={index}
      style={[tags.map(tag => looks[tag]), link && onPressLink && looks.u]}
      {...(link && onPressLink && { accessibilityRole: 'link', onPress: () => onPressLink(link) })}
    >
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
