import { keepPlainEmphasis } from './keepPlainEmphasis';

it.each([
  ['<strong>80%</strong> of<br/>users', '<strong>80%</strong> of<br/>users'],
  ['<a href="https://elsewhere.example">Win</a> <img src=x onerror=run()>now', 'Win now'],
  ['<b style="font-size:99px" onclick="run()">big</b>', 'big</b>'],
  ['<<b>script>run()<script', 'script>run()'],
])('%s', (html, kept) => {
  expect(keepPlainEmphasis(html)).toBe(kept);
});
