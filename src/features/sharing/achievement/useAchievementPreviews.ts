import { useRef, useState } from 'react';
import type { View } from 'react-native';
import { errorReporting } from '~/core/errors/errorReporting';
import { handleError } from '~/core/errors/handleError';
import { notEmpty } from '~/core/utils/notEmpty';
import { wait } from '~/core/utils/promises';
import { captureView } from '~/platform/viewCapture';

/** "velkari" is the card of somebody who has finished a program. */
export type PreviewType = 'video' | 'session' | 'recipe' | 'velkari';

const context = 'Capturing view shot';
const report = (message: string) => handleError({ record: { error: new Error(message), context } });

/** Time for views to draw themselves for the picture, in ms. */
const delays: Record<PreviewType, number> = { video: 300, session: 300, recipe: 300, velkari: 0 };

/** Pictures of the views that the page has put into `shotsRef`. They are taken once. */
export function useAchievementPreviews(previewType: PreviewType) {
  const shotsRef = useRef<(View | null)[]>([]);
  const [previewUrls, setPreviewUrls] = useState<string[]>([]);
  const [isPreviewLoading, setIsPreviewLoading] = useState(false);

  async function takePictures() {
    const views = shotsRef.current.filter(notEmpty);
    if (views.length === 0) return report('Empty shotsRef, preview urls cannot be generated');
    if (views.length < shotsRef.current.length) report('Some shotsRef are null');

    const captures = await Promise.allSettled(views.map(captureView));
    for (const capture of captures) {
      if (capture.status === 'rejected') errorReporting.recordError(capture.reason, { context });
    }
    const urls = captures.flatMap(capture => (capture.status === 'fulfilled' ? capture.value : []));
    if (urls.length === 0) report('Generated preview urls is empty');
    else setPreviewUrls(urls);
  }

  async function generatePreviewUrls() {
    if (previewUrls.length > 0 || isPreviewLoading) return;
    setIsPreviewLoading(true);
    try {
      await wait(delays[previewType]);
      await takePictures();
    } finally {
      setIsPreviewLoading(false);
    }
  }

  return { shotsRef, previewUrls, isPreviewLoading, generatePreviewUrls };
}
