import { useLingui } from '@lingui/react';
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { Loader } from '~/app/atoms/Loader/Loader';
import { Placeholder } from '~/features/body/Placeholder';
import { ListFailure } from '~/features/catalogue/lists/ListFailure';
import { ProfileCard } from '~/features/profile/ProfileSection';
import { AddTransformationPhotoButton } from './AddTransformationPhotoButton';
import type { TransformationPhoto } from './documents';
import { TransformationPhotoMiniaturesList } from './miniatures/TransformationPhotoMiniaturesList';
import { setViewingMode, type ViewingMode, viewingModeSelector } from './transformationPhotosViewerSlice';
import { useMyTransformationPhotos } from './useMyTransformationPhotos';
import { ViewingModeRadioButtons } from './ViewingModeRadioButtons';
import { SideBySideViewer } from './viewers/SideBySideViewer';
import { SingleViewer } from './viewers/SingleViewer';
import { SliderViewer } from './viewers/SliderViewer';

/** The user's photos, loaded once the card has been on screen, and the way to add one. */
export function MyTransformationCard({ isViewableOnScreen }: { isViewableOnScreen: boolean }) {
  const { margins } = useTheme();
  const [hasBeenOnScreen, setHasBeenOnScreen] = useState(isViewableOnScreen);
  if (isViewableOnScreen && !hasBeenOnScreen) setHasBeenOnScreen(true);
  const { transformationPhotos, isLoading, error, refetch, ...paging } = useMyTransformationPhotos(!hasBeenOnScreen);

  function renderContent() {
    if (transformationPhotos.length > 0) {
      return <TransformationPhotos transformationPhotos={transformationPhotos} {...paging} />;
    }
    if (isLoading || !hasBeenOnScreen) {
      return (
        <Square>
          <Loader />
        </Square>
      );
    }
    return error ? <ListFailure refetch={refetch} /> : <NoTransformationPhotoPlaceholder />;
  }

  return (
    <ProfileCard noPadding style={{ paddingTop: margins.x4, paddingBottom: margins.x4 }}>
      {renderContent()}
      <Action>
        <AddTransformationPhotoButton />
      </Action>
    </ProfileCard>
  );
}

const viewers = { single: SingleViewer, sideBySide: SideBySideViewer, slider: SliderViewer };

type TransformationPhotosProps = {
  transformationPhotos: readonly TransformationPhoto[];
  loadMore: () => unknown;
  isLoadingMore: boolean;
  retryLoadMore?: () => void;
};

function TransformationPhotos({ transformationPhotos, ...paging }: TransformationPhotosProps) {
  const { margins } = useTheme();
  const dispatch = useDispatch();
  const viewingMode = useSelector(viewingModeSelector);
  const Viewer = viewers[viewingMode];

  function changeViewingMode(mode: ViewingMode) {
    void analytics.logMyTransformationViewingModeChange({ mode });
    dispatch(setViewingMode(mode, transformationPhotos));
  }
  return (
    <>
      <Viewing>
        <ViewingModeRadioButtons
          currentViewingMode={viewingMode}
          onChange={changeViewingMode}
          style={{ marginBottom: margins.x4 }}
        />
        <Viewer transformationPhotos={transformationPhotos} />
      </Viewing>
      <TransformationPhotoMiniaturesList transformationPhotos={transformationPhotos} {...paging} />
    </>
  );
}

function NoTransformationPhotoPlaceholder() {
  const { i18n } = useLingui();
  const { margins } = useTheme();
  return (
    <Placeholder
      title={i18n._('To begin')}
      subtitle={i18n._('Add your starting photo and take pictures during your transformation!')}
      style={{ aspectRatio: 1, marginHorizontal: margins.x4 }}
    />
  );
}

const Square = styled.View`
  align-items: center;
  justify-content: center;
  width: 100%;
  aspect-ratio: 1;
`;

const Viewing = styled.View`
  padding: 0 ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x4}px;
`;

const Action = styled.View`
  align-items: flex-end;
  padding: ${({ theme }) => theme.margins.x4}px ${({ theme }) => theme.margins.x4}px 0;
`;
