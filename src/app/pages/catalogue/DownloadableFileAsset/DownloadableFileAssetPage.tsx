/*
 * Shows a file with its pictures, description and meal plan, and below them the rest of its
 * category if the route names one. A single query feeds the page: title, share button, content and
 * download footer appear once it has brought the asset, while the frame stands from the start. The
 * visit is logged independently of that answer. Without an asset, the scroll view gets an error
 * state and the query's `refetch` to try again.
 */
import { NetworkStatus } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import { useLingui } from '@lingui/react';
import { useState } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { HeaderNavigationButton } from '~/app/atoms/HeaderNavigationButton/HeaderNavigationButton';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { ShareIcon } from '~/app/atoms/icons/interfaceIcons';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { readPageContext } from '~/features/catalogue/lists/readPageContext';
import { CarouselContentImageList } from '~/features/catalogue/presentation/CarouselContentImageList';
import { ComplementaryMealPlans } from '~/features/catalogue/presentation/ComplementaryMealPlans';
import { DescriptionPresentation } from '~/features/catalogue/presentation/DescriptionPresentation';
import { useShareLink } from '~/features/sharing/useShareLink';
import { getPreviousScreenName } from '~/navigation/navigationState';
import type { ScreenProps } from '~/navigation/routes';
import { type FileAsset, GET_DOWNLOADABLE_FILE_ASSET_BY_ID } from './documents';
import { OpenUrlButton } from './OpenUrlButton';
import { OtherItemsInCategory } from './OtherItemsInCategory';

/** A document to download, such as a nutrition guide. */
export function DownloadableFileAssetPage({ route: { params }, navigation }: ScreenProps<'DownloadableFileAsset'>) {
  const { id, categoryId, analyticsOrigin } = params;
  const { pageContext } = readPageContext(params.pageContext);
  const { margins } = useTheme();
  // After the first request the policy becomes `cache-first`, so later updates are answered from
  // the cache as long as it holds all the fields.
  const { data, loading, networkStatus, refetch } = useQuery(GET_DOWNLOADABLE_FILE_ASSET_BY_ID, {
    variables: { id, includeAppFields: true },
    nextFetchPolicy: 'cache-first',
  });
  // An unknown file (null) and an answer still to come both end up as undefined, so one check
  // covers them.
  const asset = data?.downloadableFileAsset ?? undefined;

  // A visit doesn't wait for the name: it tells only one that was known at once.
  const [contentName] = useState(asset?.title.localized);
  // An origin given by the route wins over the screen below: opened from Program with
  // `program-infos`, the visit counts as coming from `program-infos`.
  useLogVisit({
    logVisit: () =>
      analytics.logDownloadableFileAssetVisit({
        contentName,
        fromPage: analyticsOrigin ?? getPreviousScreenName(navigation.getState()),
      }),
    logLeave: analytics.logDownloadableFileAssetLeave,
  });

  // `loading` is left false during a refetch, so that a retry doesn't replace the error view with
  // the page's loader. `hasError` only says that there is no asset, which is also true during the
  // first load, so it means a failure only when no load is running.
  return (
    <PageWithHeader
      navigationTabRef={pageContext}
      headerLeftNode={<HeaderNavigationButton />}
      headerRightNode={asset && <DFAShareButton downloadableFileAsset={asset} categoryId={categoryId} />}
      customTitle={asset?.title.localized}
      withoutTitle
      withHeaderBottomShadow
      loading={!asset && loading && networkStatus !== NetworkStatus.refetch}
    >
      <RefreshView
        // Another file of the category takes this one's place, and begins at its top.
        key={id}
        refetch={refetch}
        hasError={!asset}
        contentContainerStyle={{ paddingTop: margins.x6 }}
        stickyFooter={asset && <OpenUrlButton downloadableFileAsset={asset} />}
      >
        {asset && <DownloadableFileAssetContent downloadableFileAsset={asset} />}
        {asset && categoryId && (
          <OtherItemsInCategory categoryId={categoryId} contentSubentityId={asset.id} pageContext={pageContext} />
        )}
      </RefreshView>
    </PageWithHeader>
  );
}

/**
 * The main image leads the carousel and the extra ones follow in their given order. An empty
 * description is left out like a missing one.
 */
function DownloadableFileAssetContent({ downloadableFileAsset }: { downloadableFileAsset: FileAsset }) {
  const { mainImage, extraImages, description, mealPlanComplementaryContent } = downloadableFileAsset;
  return (
    <>
      <CarouselContentImageList images={[mainImage, ...extraImages.map(({ image }) => image)]} />
      <Column>
        {!!description?.localized && <DescriptionPresentation description={description.localized} />}
        {mealPlanComplementaryContent && (
          <ComplementaryMealPlans
            complementaryContents={[mealPlanComplementaryContent]}
            origin="downloadable-file-asset-infos"
          />
        )}
      </Column>
    </>
  );
}

/**
 * `categoryId` is there only if the page was opened from a category; otherwise the link is made
 * without it.
 */
type DFAShareButtonProps = { downloadableFileAsset: FileAsset; categoryId?: string };

/**
 * A component of its own because its hook needs a loaded asset. The page mounts it only then,
 * whereas a hook called in the page itself would have to run before the asset is there.
 */
function DFAShareButton({ downloadableFileAsset, categoryId }: DFAShareButtonProps) {
  const { i18n } = useLingui();
  const { shareLink, isLoadingShortLink } = useShareLink('downloadableFileAsset', {
    downloadableFileAssetId: downloadableFileAsset.id,
    downloadableFileAssetName: downloadableFileAsset.title.localized,
    categoryId,
    socialImage: downloadableFileAsset.mainImage.url,
    socialDescription: downloadableFileAsset.description?.localized,
  });
  // Must stay below the hooks, which React needs to run in the same order on each render.
  if (!shareLink) return null;
  return (
    <IconButton
      accessibilityLabel={i18n._('Share')}
      variant="secondary"
      loading={isLoadingShortLink}
      onPress={shareLink}
    >
      {icon => <ShareIcon {...icon} />}
    </IconButton>
  );
}

/**
 * The carousel stays outside this column, so the padding doesn't narrow its pictures.
 */
const Column = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme }) => theme.margins.x4}px;
`;
