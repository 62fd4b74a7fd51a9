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
  [
    'See <a class="x" href="https://halvora.example/?a=1&amp;b=2">the <b>list</b></a>, <a href="javascript:alert(1)">not</a> that',
    [
      {
        isItem: false,
        pieces: [
          text('See '),
          { ...text('the '), link: 'https://halvora.example/?a=1&b=2' },
          { ...text('list', 'b'), link: 'https://halvora.example/?a=1&b=2' },
          text(', '),
          text('not'),
          text(' that'),
        ],
      },
    ],
  ],
  ['Objectif\u00a0:\n 20&nbsp;g', [{ isItem: false, pieces: [text('Objectif\u00a0: 20\u00a0g')] }]],
  ['Pr&eacute;chauffe &agrave; 180&deg;', [{ isItem: false, pieces: [text('Préchauffe à 180°')] }]],
  [' <img src="x"> ', []],
])('%j', (html, blocks) => {
  expect(parseHtml(html)).toEqual(blocks);
});
