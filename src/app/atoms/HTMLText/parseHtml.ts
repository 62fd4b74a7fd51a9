import { decodeHTMLStrict } from 'entities/decode';

/** A piece of text, the elements around it that give it its look, and the address that it leads to. */
export type HtmlPiece = { text: string; tags: InlineTag[]; link?: string };
/** A paragraph, or an item of a list. */
export type HtmlBlock = { isItem: boolean; pieces: HtmlPiece[] };

const inlineTags = ['b', 'strong', 'i', 'em', 'u'] as const;
export type InlineTag = (typeof inlineTags)[number];

const blockTags = ['p', 'div', 'ul', 'ol', 'li', 'h1', 'h2', 'h3', 'h4'];

/** Reads texts with plain emphasis, links, paragraphs and lists. Of any other element only the words stay. */
export function parseHtml(html: string) {
  const blocks: HtmlBlock[] = [];
  let block: HtmlBlock = { isItem: false, pieces: [] };
  let open: InlineTag[] = [];
  let link: string | undefined;

  function addText(text: string) {
    const isFirst = block.pieces.length === 0;
    if (isFirst && !text.trim()) return;
    if (isFirst) blocks.push(block);
    block.pieces.push({ text: isFirst ? text.trimStart() : text, tags: open, link });
  }

  for (const [token, slash, name, attributes] of html.matchAll(/<(\/?)([a-z][a-z\d]*)([^>]*)>|<|[^<]+/gi)) {
    const tag = name?.toLowerCase();
    const inlineTag = inlineTags.find(known => known === tag);
    if (!tag) addText(decodeHTMLStrict(token.replace(/[ \t\r\n]+/g, ' ')));
    else if (tag === 'br') addText('\n');
    else if (tag === 'a') link = slash ? undefined : getAddress(attributes);
    else if (blockTags.includes(tag)) block = { isItem: tag === 'li' && !slash, pieces: [] };
    else if (inlineTag) open = slash ? closeLast(open, inlineTag) : [...open, inlineTag];
  }
  return blocks;
}

/** Nothing for an address that only a web page could use. */
function getAddress(attributes = '') {
  const [, , address = ''] = /\shref\s*=\s*(["'])(.*?)\1/i.exec(attributes) ?? [];
  const link = decodeHTMLStrict(address.trim());
  return /^(https?|mailto|tel):/i.test(link) ? link : undefined;
}

const closeLast = (open: InlineTag[], tag: InlineTag) => open.filter((_, index) => index !== open.lastIndexOf(tag));
