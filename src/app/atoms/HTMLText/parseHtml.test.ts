import { parseHtml } from './parseHtml';

const text = (words: string, ...tags: string[]) => ({ text: words, tags });

it.each([
  [
    'Eat <b>well <i>now</i></b> &amp; then',
    [{ isItem: false, pieces: [text('Eat '), text('well ', 'b'), text('now', 'b', 'i'), text(' & then')] }],
  ],
  [
    '<p>You need:</p>\n<ul>\n <li>a mat</li><li>water</li></ul>after',
    [
      { isItem: false, pieces: [text('You need:')] },
      { isItem: true, pieces: [text('a mat')] },
      { isItem: true, pieces: [text('water')] },
      { isItem: false, pieces: [text('after')] },
    ],
  ],
  [
    '1 < 2<br>&lt;b&gt;&#233;</i>',
    [{ isItem: false, pieces: [text('1 '), text('<'), text(' 2'), text('\n'), text('<b>é')] }],
  ],
  [' <img src="x"> ', []],
])('%j', (html, blocks) => {
  expect(parseHtml(html)).toEqual(blocks);
});
