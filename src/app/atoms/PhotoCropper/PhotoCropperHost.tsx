import { useSyncExternalStore } from 'react';
import { SheetWindow } from '~/app/atoms/ActionSheet/SheetWindow';
import { cropRequests } from '~/platform/photoPicker/cropRequests';
import type { CropArea } from '~/platform/photoPicker/types';
import { PhotoCropper } from './PhotoCropper';

/** Lets the user crop what the photo picker has picked. Mounted once, over the whole app. */
export function PhotoCropperHost() {
  const [request] = useSyncExternalStore(cropRequests.subscribe, cropRequests.get, cropRequests.get);
  if (!request) return null;

  function end(area?: CropArea) {
    cropRequests.remove(request);
    request.onEnd(area);
  }

  return (
    <SheetWindow onRequestClose={() => end()}>
      <PhotoCropper photo={request.photo} settings={request.settings} onChoose={end} onCancel={() => end()} />
    </SheetWindow>
  );
}
