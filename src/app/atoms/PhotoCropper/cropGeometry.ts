import type { CropArea } from '~/platform/photoPicker/types';

export type Size = { width: number; height: number };

/** How the photo lies behind the frame: its centre's distance from the frame's, in px of the screen, and its zoom. */
export type Placement = { x: number; y: number; zoom: number };

/** The largest frame of the photo's future shape that fits. */
export function getFrame(room: Size, shape: Size): Size {
  const scale = Math.min(room.width / shape.width, room.height / shape.height);
  return { width: shape.width * scale, height: shape.height * scale };
}

/** Screen px of a photo px at zoom 1, where the photo just covers the frame. */
export function getCoverScale(photo: Size, frame: Size) {
  'worklet';
  return Math.max(frame.width / photo.width, frame.height / photo.height);
}

// A worklet's defaults can't name what lies outside it: on a phone's UI thread they are read first.
function limitZoom(zoom: number, mostZoom = 5) {
  'worklet';
  return Math.min(Math.max(zoom, 1), mostZoom);
}

/** The nearest placement that leaves no part of the frame empty. */
export function keepCovered({ x, y, zoom }: Placement, photo: Size, frame: Size, mostZoom?: number): Placement {
  'worklet';
  const keptZoom = limitZoom(zoom, mostZoom);
  const scale = getCoverScale(photo, frame) * keptZoom;
  const mostX = Math.max((photo.width * scale - frame.width) / 2, 0);
  const mostY = Math.max((photo.height * scale - frame.height) / 2, 0);
  return {
    x: Math.min(Math.max(x, -mostX), mostX),
    y: Math.min(Math.max(y, -mostY), mostY),
    zoom: keptZoom,
  };
}

/** Zooms and leaves the point of the photo where it is that lies at the focus, which is given from the frame's centre. */
export function zoomAround(
  { x, y, zoom }: Placement,
  factor: number,
  focus: { x: number; y: number },
  mostZoom?: number,
): Placement {
  'worklet';
  const nextZoom = limitZoom(zoom * factor, mostZoom);
  const scale = nextZoom / zoom;
  return { x: focus.x + (x - focus.x) * scale, y: focus.y + (y - focus.y) * scale, zoom: nextZoom };
}

/** What of the photo lies inside the frame. */
export function getCropArea({ x, y, zoom }: Placement, photo: Size, frame: Size): CropArea {
  const scale = getCoverScale(photo, frame) * zoom;
  const width = Math.min(Math.round(frame.width / scale), photo.width);
  const height = Math.min(Math.round(frame.height / scale), photo.height);
  const originX = Math.round((photo.width - width) / 2 - x / scale);
  const originY = Math.round((photo.height - height) / 2 - y / scale);
  return {
    originX: Math.min(Math.max(originX, 0), photo.width - width),
    originY: Math.min(Math.max(originY, 0), photo.height - height),
    width,
    height,
  };
}
