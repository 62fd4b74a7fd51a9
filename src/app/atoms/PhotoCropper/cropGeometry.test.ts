import { getCropArea, getFrame, keepCovered, zoomAround } from './cropGeometry';

const photo = { width: 1200, height: 1600 };
const square = { width: 300, height: 300 };

it.each([
  ['centred', { x: 0, y: 0, zoom: 1 }, { originX: 0, originY: 200, width: 1200, height: 1200 }],
  ['moved down to its top edge', { x: 0, y: 50, zoom: 1 }, { originX: 0, originY: 0, width: 1200, height: 1200 }],
  ['enlarged', { x: -75, y: 0, zoom: 2 }, { originX: 450, originY: 500, width: 600, height: 600 }],
])('crops a photo that is %s', (_, placement, area) => {
  expect(getCropArea(placement, photo, square)).toEqual(area);
});

it('never leaves a part of the frame empty', () => {
  expect(keepCovered({ x: 40, y: -999, zoom: 0.2 }, photo, square)).toEqual({ x: 0, y: -50, zoom: 1 });
});

it.each([
  ['doubled', 1, 2, { x: -30, y: 10, zoom: 2 }],
  ['at its largest, which no pinch moves', 5, 2, { x: 10, y: 10, zoom: 5 }],
])('keeps the point between the fingers in place: %s', (_, zoom, factor, placement) => {
  expect(zoomAround({ x: 10, y: 10, zoom }, factor, { x: 50, y: 10 })).toEqual(placement);
});

it('makes the frame as large as its room allows', () => {
  expect(getFrame({ width: 300, height: 600 }, { width: 675, height: 900 })).toEqual({ width: 300, height: 400 });
});
