import { useEffect, useMemo, useState } from 'react';
import { SvgXml } from 'react-native-svg';
import { AppImage } from '~/app/atoms/AppImage/AppImage';

type ImageOrSvgProps = {
  width: number;
  height: number;
  /** Key the element by it where it changes: a failed download leaves the last drawing in place. */
  uri: string;
  /** Rewrites the drawing's markup, for instance its colours. Gets nothing until the markup is there. */
  modifySvgXml?: (xml?: string) => string | undefined;
};

export function ImageOrSvg({ width, height, uri, modifySvgXml }: ImageOrSvgProps) {
  const isSvg = uri.toLowerCase().endsWith('svg');
  const markup = useMarkup(isSvg ? uri : undefined);
  const xml = useMemo(() => (modifySvgXml ? modifySvgXml(markup) : markup), [modifySvgXml, markup]);

  if (!isSvg) return <AppImage source={uri} style={{ width, height }} />;
  return <SvgXml width={width} height={height} xml={xml ?? null} onError={ignore} />;
}

/** Markup that can't be read draws nothing. */
const ignore = () => undefined;

function useMarkup(uri: string | undefined) {
  const [markup, setMarkup] = useState<string>();

  useEffect(() => {
    if (!uri) return;
    const request = new AbortController();

    async function download(address: string) {
      const answer = await fetch(address, { credentials: 'omit', signal: request.signal });
      const text = await answer.text();
      if (answer.ok && !request.signal.aborted) setMarkup(text);
    }

    // The picture is an ornament: without it the page still serves.
    download(uri).catch(ignore);
    return () => request.abort();
  }, [uri]);

  return markup;
}
