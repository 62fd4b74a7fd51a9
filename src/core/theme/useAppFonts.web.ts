import { Figtree_400Regular } from '@expo-google-fonts/figtree/400Regular';
import { Figtree_500Medium } from '@expo-google-fonts/figtree/500Medium';
import { Figtree_600SemiBold } from '@expo-google-fonts/figtree/600SemiBold';
import { Figtree_700Bold } from '@expo-google-fonts/figtree/700Bold';
import { Figtree_800ExtraBold } from '@expo-google-fonts/figtree/800ExtraBold';
import { useEffect, useState } from 'react';
import { errorReporting } from '~/core/errors/errorReporting';
import { FONT_FAMILY } from './fonts';

/** In the browser an imported font file is its address. */
const files = {
  400: Figtree_400Regular,
  500: Figtree_500Medium,
  600: Figtree_600SemiBold,
  700: Figtree_700Bold,
  800: Figtree_800ExtraBold,
};

/** Texts then start in the system's font and change when the files arrive. */
const LONGEST_WAIT = 3000;

let loading: Promise<unknown> | undefined;

function loadFonts() {
  const faces = Object.entries(files).map(([weight, url]) => new FontFace(FONT_FAMILY, `url("${url}")`, { weight }));
  for (const face of faces) document.fonts.add(face);
  return Promise.all(faces.map(face => face.load())).catch(error =>
    errorReporting.recordError(error, { context: 'Loading fonts' }),
  );
}

/** True once texts can be drawn in the app's font, or when it is not worth waiting longer. */
export function useAppFonts() {
  const [isReady, setIsReady] = useState(false);

  useEffect(() => {
    loading ??= loadFonts();
    const timeout = setTimeout(() => setIsReady(true), LONGEST_WAIT);
    void loading.then(() => setIsReady(true));
    return () => clearTimeout(timeout);
  }, []);

  return isReady;
}
