import { resetUser } from '~/core/userActions';
import {
  initialState,
  notifyPhotoListUpdate,
  setViewingMode,
  togglePhoto,
  transformationPhotosViewerReducer,
  type ViewingMode,
} from './transformationPhotosViewerSlice';

/** Newest first. */
const photos = (ids: string) =>
  [...ids].map(id => ({ id, asset: { id, url: id }, calendarDateOfTaking: '2024-01-01' }));

const notify = (ids: string) => notifyPhotoListUpdate(photos(ids));
const show = (mode: ViewingMode, ids = 'abcd') => setViewingMode(mode, photos(ids));
const tap = togglePhoto;

/** The photos on the left, on the right and alone. */
it.each([
  ['begins with the two newest', [notify('abcd')], 'ab a'],
  ['begins with the only one', [notify('a')], 'a- a'],
  ['keeps the pair from mode to mode', [notify('abcd'), show('slider'), tap('a'), tap('c')], 'cb a'],
  ['goes on with the left photo alone', [notify('abcd'), show('single')], '-- a'],
  ['goes on with the newest when the left is empty', [notify('abcd'), tap('a'), show('single')], '-- a'],
  ['pairs the newest photo with the second', [notify('abcd'), show('single'), show('slider')], 'ab -'],
  ['pairs another with the next newer one', [notify('abcd'), show('single'), tap('c'), show('sideBySide')], 'bc -'],
  ['pairs nothing without a photo', [show('single', ''), show('slider', '')], '-- -'],
  ['empties a side, then fills it again', [notify('abcd'), tap('a'), tap('d')], 'db a'],
  ['replaces the side not filled last', [notify('abcd'), tap('c'), tap('d')], 'cd a'],
  ['empties the side of a photo that is gone', [notify('abcd'), notify('bcd')], '-b a'],
  ['begins anew with the first photo after the last one', [notify('ab'), notify('b'), notify(''), notify('c')], 'c- c'],
  ['begins anew with the next user', [notify('ab'), resetUser(), notify('cd')], 'cd c'],
  ['replaces a single photo that is gone', [notify('abcd'), show('single'), notify('bcd')], '-- b'],
])('%s', (_, actions, expected) => {
  const state = actions.reduce<typeof initialState>(transformationPhotosViewerReducer, initialState);
  const { leftSelectedPhotoId: left, rightSelectedPhotoId: right, singleSelectedPhotoId: single } = state;
  expect(`${left ?? '-'}${right ?? '-'} ${single ?? '-'}`).toBe(expected);
});
