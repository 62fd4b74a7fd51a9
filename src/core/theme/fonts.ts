/*
 * Defines the text styles that all themes share. `createFont` derives a CSS fragment and a plain
 * record from the same values, so the two forms of a style cannot drift apart. `createLegacyFont`
 * yields only a fragment, which reads weight, size and colour from the theme at render time.
 * Current fonts therefore leave the colour to the component, while the legacy ones bring their
 * own.
 */
import type { TextStyle } from 'react-native';
import { css } from 'styled-components/native';

type StyleFragment = ReturnType<typeof css>;

/**
 * The app's one family. Its files are registered by weight under this name (see `useAppFonts`), so a text asks for
 * a weight and gets the drawn one, never a thickened regular.
 */
export const FONT_FAMILY = 'Figtree';

/**
 * Family and size are always there; a reader of the record has to allow for the other three being
 * absent.
 */
type ThemeTextStyle = Required<Pick<TextStyle, 'fontFamily' | 'fontSize'>> &
  Pick<TextStyle, 'fontWeight' | 'lineHeight' | 'textDecorationLine'>;

export type ThemeFont = {
  /** For styled components. */
  css: StyleFragment;
  /** The same as a plain record, for text inputs and calendars. */
  textStyle: ThemeTextStyle;
  /** How many px the glyphs sit too low in their line. */
  fontVerticalOffset?: number;
};

/**
 * Each template type unfolds into single names, such as 'button_S' and 'button_M', and `fonts`
 * must have an entry for each.
 */
type FontName =
  | 'header_title'
  | `button_${'S' | 'M'}`
  | `buttonLink_${'XS' | 'S'}`
  | `body_${'XS' | 'S' | 'M' | 'L'}`
  | `title_${'XS' | 'S' | 'M' | 'L' | 'XL' | 'XXL'}`
  | 'digits_XXL';

type LegacyFontName = 'deprecated_title' | 'deprecated_body' | 'deprecated_boldBody' | 'deprecated_footnote';

/**
 * For `body_XS` the fragment says `font-size: 11px` and `line-height: 16px`, while the record
 * keeps the bare numbers 11 and 16. With no weight given, neither form sets one.
 */
function createFont(style: Omit<ThemeTextStyle, 'fontFamily'>, fontVerticalOffset?: number): ThemeFont {
  const textStyle = { fontFamily: FONT_FAMILY, ...style };
  const { fontSize, fontWeight, lineHeight, textDecorationLine } = textStyle;
  // Absent values leave an empty line in the CSS instead of the word "undefined". An absent or
  // zero offset adds no key.
  return {
    css: css`
      font-family: ${FONT_FAMILY};
      font-size: ${fontSize}px;
      ${fontWeight ? `font-weight: ${fontWeight};` : ''}
      ${lineHeight ? `line-height: ${lineHeight}px;` : ''}
      ${textDecorationLine ? `text-decoration-line: ${textDecorationLine};` : ''}
    `,
    textStyle,
    ...(fontVerticalOffset && { fontVerticalOffset }),
  };
}

function createLegacyFont(
  weight: 'regular' | 'semiBold' | 'bold',
  size: 's1' | 's2' | 's3',
  lineHeight: number,
): StyleFragment {
  // The functions run when a component renders, so this text follows a change of theme, but it
  // needs a provider above it.
  return css`
    font-family: ${({ theme }) => theme.fontFamily.main};
    font-weight: ${({ theme }) => theme.fontWeights[weight]};
    font-size: ${({ theme }) => theme.fontSizes[size]}px;
    line-height: ${lineHeight}px;
    color: ${({ theme }) => theme.colors.deprecated_actionColor};
  `;
}

/**
 * Underlined links have a line of 1.2 times their size: 12 × 1.2 = 14.4 and 14 × 1.2 = 16.8.
 */
export const fonts: Record<FontName, ThemeFont> & Record<LegacyFontName, StyleFragment> = {
  header_title: createFont({ fontSize: 18, fontWeight: '800' }),
  button_S: createFont({ fontSize: 11, fontWeight: '700', lineHeight: 24 }),
  button_M: createFont({ fontSize: 14, fontWeight: '800', lineHeight: 24 }),
  buttonLink_XS: createFont({ fontSize: 12, fontWeight: '800', lineHeight: 14.4, textDecorationLine: 'underline' }),
  buttonLink_S: createFont({ fontSize: 14, fontWeight: '800', lineHeight: 16.8, textDecorationLine: 'underline' }),
  body_XS: createFont({ fontSize: 11, lineHeight: 16 }),
  body_S: createFont({ fontSize: 12, lineHeight: 18 }),
  body_M: createFont({ fontSize: 14, lineHeight: 22 }, 2),
  body_L: createFont({ fontSize: 16, lineHeight: 22 }),
  title_XS: createFont({ fontSize: 10, fontWeight: '800', lineHeight: 18 }),
  title_S: createFont({ fontSize: 12, fontWeight: '800', lineHeight: 18 }),
  title_M: createFont({ fontSize: 14, fontWeight: '800', lineHeight: 22 }),
  title_L: createFont({ fontSize: 16, fontWeight: '800', lineHeight: 22 }),
  title_XL: createFont({ fontSize: 18, fontWeight: '800', lineHeight: 24 }),
  title_XXL: createFont({ fontSize: 22, fontWeight: '800', lineHeight: 28 }),
  digits_XXL: createFont({ fontSize: 40, fontWeight: '700', lineHeight: 40 }, 8),

  deprecated_title: createLegacyFont('bold', 's3', 19.5),
  deprecated_body: createLegacyFont('regular', 's2', 24),
  deprecated_boldBody: createLegacyFont('semiBold', 's2', 24),
  deprecated_footnote: createLegacyFont('regular', 's1', 20),
};
