import sharp from 'sharp';

let loading: Promise<unknown> | undefined;

/** Drawing any text with a font file makes the font known to the drawings that follow. */
export function loadFont() {
  const fontfile = require.resolve('@expo-google-fonts/figtree/700Bold/Figtree_700Bold.ttf');
  loading ??= sharp({ text: { text: 'Halvora', font: 'Figtree', fontfile } }).toBuffer();
  return loading;
}
