import { i18n } from '~/core/translations/i18n';
import type { BaseVideo } from '../../documents';

/** A picture's size in pixels (width times height), or as the stream sees fit. */
export type Quality = number | 'auto';

export type Rendition = { url: string; label: string; quality: Quality };

type Files = Pick<BaseVideo, 'fileUrl' | 'renditions'>;

/** What can be chosen for a video: "Automatic", then the largest picture first. Nothing when it has one file only. */
export function getRenditions({ fileUrl, renditions }: Files): Rendition[] {
  if (!fileUrl || !renditions) return [];
  const entries = renditions.map(({ width, height, signedUrl }) => ({
    url: signedUrl,
    label: formatResolutionToLabel(width, height),
    quality: width * height,
  }));
  return [
    { url: fileUrl, label: i18n._('Automatic'), quality: 'auto' },
    ...entries.sort((a, b) => b.quality - a.quality),
  ];
}

/** The entry that comes nearest to what the user prefers; of two that are as near, the larger. */
export function findBestRendition([automatic, ...sized]: Rendition[], preference: Quality): Rendition | undefined {
  if (preference === 'auto') return automatic;
  const distanceOf = ({ quality }: Rendition) => Math.abs(Number(quality) - preference);
  return sized.sort((a, b) => distanceOf(a) - distanceOf(b))[0] ?? automatic;
}

/** By the shorter side: "Good - 720p". */
export function formatResolutionToLabel(width: number, height: number) {
  const side = Math.min(width, height);
  const descriptor = getDescriptor(side);
  return descriptor ? `${descriptor} - ${side}p` : `${side}p`;
}

function getDescriptor(side: number) {
  switch (side) {
    case 1080:
      return i18n._('key.videoResolution.best');
    case 720:
      return i18n._('key.videoResolution.good');
    case 540:
      return i18n._('key.videoResolution.medium');
    case 360:
      return i18n._('key.videoResolution.low');
  }
}
