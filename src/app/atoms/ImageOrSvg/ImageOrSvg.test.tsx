import { act, render } from '@testing-library/react-native';
import { ImageOrSvg } from './ImageOrSvg';

const markup = (name: string) => `<svg viewBox="0 0 1 1"><title>${name}</title></svg>`;

it('draws the answer for the present address only, and no error page', async () => {
  const answers: Record<string, (answer: Response) => void> = {};
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(address => new Promise(resolve => (answers[String(address)] = resolve)));
  const answer = (address: string, text: string, status = 200) =>
    act(async () => answers[address](new Response(text, { status })));

  const modifySvgXml = jest.fn((xml?: string) => xml);
  const picture = (uri: string) => <ImageOrSvg width={24} height={24} uri={uri} modifySvgXml={modifySvgXml} />;
  const { rerender } = render(picture('slow.svg'));
  rerender(picture('new.SVG'));
  expect(modifySvgXml).toHaveBeenLastCalledWith(undefined);

  await answer('new.SVG', markup('new'));
  await answer('slow.svg', markup('slow'));
  rerender(picture('missing.svg'));
  await answer('missing.svg', '<html>Not found</html>', 404);
  expect(modifySvgXml).toHaveBeenLastCalledWith(markup('new'));

  rerender(picture('broken.svg'));
  await answer('broken.svg', '<svg><g></svg>');
  expect(modifySvgXml).toHaveBeenLastCalledWith('<svg><g></svg>');
});
