import sharp from 'sharp';
import type { Picture } from '../content/types';
import { pdfOfImages } from './pdf';
import { renderPicture } from './pictures';

/** A file to download, in one language. Its pages are simple marked-up texts. */
export type Document = { title: string; picture: Picture; pages: string[] };

/** A4 at 150 dots per inch. */
const [WIDTH, HEIGHT] = [1240, 1754];
const MARGIN = 120;
const COVER_HEIGHT = 590;

const FONTS = {
  title: {
    font: 'Figtree Bold 52',
    fontfile: require.resolve('@expo-google-fonts/figtree/700Bold/Figtree_700Bold.ttf'),
  },
  text: {
    font: 'Figtree 28',
    fontfile: require.resolve('@expo-google-fonts/figtree/400Regular/Figtree_400Regular.ttf'),
  },
};

/** Makes the PDF of the document's pages. */
export async function renderDocument(key: string, document: Document): Promise<Buffer> {
  const pages = document.pages.map((_, index) => renderDocumentPage(key, document, index));
  return pdfOfImages(await Promise.all(pages), WIDTH, HEIGHT);
}

/** One page as a picture: the document's picture and title at the top of the first, then the text. */
export async function renderDocumentPage(
  key: string,
  { title, picture, pages }: Document,
  index: number,
): Promise<Buffer> {
  const head = index === 0 ? await drawHead(key, title, picture) : [];
  const top = index === 0 ? COVER_HEIGHT + 230 : MARGIN;
  const text = await drawText(toMarkup(pages[index]), 'text', HEIGHT - top - MARGIN);
  return sharp({ create: { width: WIDTH, height: HEIGHT, channels: 3, background: '#fff' } })
    .composite([...head, { input: text, left: MARGIN, top }])
    .jpeg({ quality: 80 })
    .toBuffer();
}

async function drawHead(key: string, title: string, picture: Picture) {
  const cover = await sharp(await renderPicture(key, picture, 'webDetailUrl'))
    .resize(WIDTH, COVER_HEIGHT)
    .toBuffer();
  const heading = await drawText(title.replaceAll('&', '&amp;').replaceAll('<', '&lt;'), 'title', 130);
  return [
    { input: cover, left: 0, top: 0 },
    { input: heading, left: MARGIN, top: COVER_HEIGHT + 70 },
  ];
}

/** Lines as wide as the page allows, drawn smaller where they would be too high. */
async function drawText(markup: string, kind: keyof typeof FONTS, maxHeight: number) {
  const text = `<span foreground="#2b3050">${markup}</span>`;
  const lines = sharp({ text: { ...FONTS[kind], text, width: WIDTH - 2 * MARGIN, spacing: 10, rgba: true } });
  return sharp(await lines.png().toBuffer())
    .resize({ height: maxHeight, withoutEnlargement: true })
    .toBuffer();
}

/** From the tags of our texts to the few that the text drawing knows. */
function toMarkup(html: string) {
  return html
    .replace(/<h\d>(.*?)<\/h\d>/gs, '<span size="130%"><b>$1</b></span>\n\n')
    .replace(/<(\/?)strong>/g, '<$1b>')
    .replace(/<(\/?)em>/g, '<$1i>')
    .replaceAll('<li>', '•  ')
    .replace(/<\/li>|<br ?\/?>/g, '\n')
    .replace(/<\/(p|ul|ol)>/g, '\n\n')
    .replace(/<(p|ul|ol)>/g, '')
    .replace(/\n{3,}/g, '\n\n')
    .replaceAll('&nbsp;', '\u00a0')
    .trim();
}
