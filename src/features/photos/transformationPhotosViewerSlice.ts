import { createAction, createSlice } from '@reduxjs/toolkit';
import { resetUser } from '~/core/userActions';
import type { TransformationPhoto } from './documents';

/** Two photos beside each other, two with a divider over them, or one. */
export type ViewingMode = 'sideBySide' | 'slider' | 'single';

type PhotoSelection = 'NONE' | 'SINGLE' | 'LEFT' | 'RIGHT';

type ViewerState = {
  viewingMode: ViewingMode;
  singleSelectedPhotoId: string | null;
  leftSelectedPhotoId: string | null;
  rightSelectedPhotoId: string | null;
  /** Which side a tap has filled last. */
  lastSideSetted: 'NONE' | 'LEFT' | 'RIGHT';
  /** Whether there has been a list with photos. */
  initialized: boolean;
};

export const initialState: ViewerState = {
  viewingMode: 'sideBySide',
  singleSelectedPhotoId: null,
  leftSelectedPhotoId: null,
  rightSelectedPhotoId: null,
  lastSideSetted: 'NONE',
  initialized: false,
};

/** Newest first. */
type Photos = readonly TransformationPhoto[];

export const setViewingMode = createAction(
  'SET_VIEWING_MODE',
  (viewingMode: ViewingMode, transformationPhotos: Photos) => ({ payload: { viewingMode, transformationPhotos } }),
);

export const notifyPhotoListUpdate = createAction('NOTIFY_PHOTO_LIST_UPDATE', (transformationPhotos: Photos) => ({
  payload: { transformationPhotos },
}));

export const togglePhoto = createAction('TOGGLE_PHOTO', (selectedPhotoId: string) => ({
  payload: { selectedPhotoId },
}));

const idAt = (photos: Photos, index: number) => photos[index]?.id ?? null;

/** The one photo beside its neighbour, the newer one on the left. */
function pairAround(id: string | null, photos: Photos) {
  const index = photos.findIndex(photo => photo.id === id);
  if (index > 0) return { leftSelectedPhotoId: idAt(photos, index - 1), rightSelectedPhotoId: id };
  return { leftSelectedPhotoId: id, rightSelectedPhotoId: index === 0 ? idAt(photos, 1) : null };
}

/** Which photos the user compares, and how. The choice begins anew with the user, and with the first photo. */
const transformationPhotosViewerSlice = createSlice({
  name: 'transformationPhotosViewer',
  initialState,
  reducers: {},
  extraReducers: builder =>
    builder
      .addCase(setViewingMode, (state, { payload: { viewingMode, transformationPhotos } }) => {
        const wasSingle = state.viewingMode === 'single';
        state.viewingMode = viewingMode;
        if (wasSingle === (viewingMode === 'single')) return;
        if (wasSingle) {
          Object.assign(state, pairAround(state.singleSelectedPhotoId, transformationPhotos));
          state.singleSelectedPhotoId = null;
        } else {
          state.singleSelectedPhotoId = state.leftSelectedPhotoId ?? idAt(transformationPhotos, 0);
          state.leftSelectedPhotoId = null;
          state.rightSelectedPhotoId = null;
          state.lastSideSetted = 'NONE';
        }
      })
      .addCase(resetUser, () => initialState)
      .addCase(notifyPhotoListUpdate, (state, { payload: { transformationPhotos } }) => {
        if (transformationPhotos.length === 0) return { ...initialState, viewingMode: state.viewingMode };
        const isListed = (id: string | null) => transformationPhotos.some(photo => photo.id === id);
        if (!state.initialized) {
          state.initialized = true;
          state.singleSelectedPhotoId = idAt(transformationPhotos, 0);
          state.leftSelectedPhotoId = idAt(transformationPhotos, 0);
          state.rightSelectedPhotoId = idAt(transformationPhotos, 1);
        } else if (state.viewingMode === 'single') {
          if (!isListed(state.singleSelectedPhotoId)) state.singleSelectedPhotoId = idAt(transformationPhotos, 0);
        } else {
          if (!isListed(state.leftSelectedPhotoId)) state.leftSelectedPhotoId = null;
          if (!isListed(state.rightSelectedPhotoId)) state.rightSelectedPhotoId = null;
        }
      })
      .addCase(togglePhoto, (state, { payload: { selectedPhotoId } }) => {
        const { viewingMode, leftSelectedPhotoId: left, rightSelectedPhotoId: right, lastSideSetted } = state;
        if (viewingMode === 'single') state.singleSelectedPhotoId = selectedPhotoId;
        else if (left === selectedPhotoId) state.leftSelectedPhotoId = null;
        else if (right === selectedPhotoId) state.rightSelectedPhotoId = null;
        else if (!left || (right && lastSideSetted !== 'LEFT')) {
          state.leftSelectedPhotoId = selectedPhotoId;
          state.lastSideSetted = 'LEFT';
        } else {
          state.rightSelectedPhotoId = selectedPhotoId;
          state.lastSideSetted = 'RIGHT';
        }
      }),
  selectors: {
    viewingModeSelector: ({ viewingMode }) => viewingMode,
    singleSelectedPhotoIdSelector: ({ singleSelectedPhotoId }) => singleSelectedPhotoId,
    leftSelectedPhotoIdSelector: ({ leftSelectedPhotoId }) => leftSelectedPhotoId,
    rightSelectedPhotoIdSelector: ({ rightSelectedPhotoId }) => rightSelectedPhotoId,
  },
});

export const {
  viewingModeSelector,
  singleSelectedPhotoIdSelector,
  leftSelectedPhotoIdSelector,
  rightSelectedPhotoIdSelector,
} = transformationPhotosViewerSlice.selectors;

type RootState = { transformationPhotosViewer: ViewerState };

const createPhotoSelector = (selectId: (state: RootState) => string | null) => (photos: Photos) => (state: RootState) =>
  photos.find(({ id }) => id === selectId(state));

export const getSingleSelectedPhotoSelector = createPhotoSelector(singleSelectedPhotoIdSelector);
export const getLeftSelectedPhotoSelector = createPhotoSelector(leftSelectedPhotoIdSelector);
export const getRightSelectedPhotoSelector = createPhotoSelector(rightSelectedPhotoIdSelector);

export const getPhotoSelectionStateSelector =
  (photoId: string) =>
  (state: RootState): PhotoSelection => {
    if (viewingModeSelector(state) === 'single') {
      return singleSelectedPhotoIdSelector(state) === photoId ? 'SINGLE' : 'NONE';
    }
    if (leftSelectedPhotoIdSelector(state) === photoId) return 'LEFT';
    return rightSelectedPhotoIdSelector(state) === photoId ? 'RIGHT' : 'NONE';
  };

export const transformationPhotosViewerReducer = transformationPhotosViewerSlice.reducer;
