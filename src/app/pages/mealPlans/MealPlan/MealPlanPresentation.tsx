/*
 * Shows the description of a meal plan with its facts and files, and offers sharing and
 * downloading. The shared `PresentationBlock` draws the frame and the buttons, while this code
 * decides what goes in: the link, the download handler and the extra content. The facts and the
 * file are optional, and what is absent leaves no empty block behind.
 */
import { useLingui } from '@lingui/react';
import { Fragment } from 'react';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ComplementaryDownloadableFileAsset } from '~/features/catalogue/presentation/ComplementaryDownloadableFileAsset';
import { PresentationBlock } from '~/features/catalogue/presentation/PresentationBlock';
import type { MealPlan } from '~/features/mealPlans/documents';
import { usePendingEnrollmentToMealPlanOnApp } from '~/features/mealPlans/enrollment/usePendingEnrollmentToMealPlanOnApp';
import { useShareLink } from '~/features/sharing/useShareLink';
import { checkAndOpenUrl } from '~/navigation/checkAndOpenUrl';
import { device } from '~/platform/device';

/** What a meal plan is about, and what can be done with it besides following it. */
export function MealPlanPresentation({ mealPlan }: { mealPlan: MealPlan }) {
  const { id, title, description, mainImage, enrolledUserCount, objective, duration, season } = mealPlan;
  const { downloadUrl, downloadableFileAssetComplementaryContent: file } = mealPlan;
  // One fact is enough to show the information box. The same value also tells `PresentationBlock`
  // that there is more than the description.
  const hasFacts = Boolean(objective || duration || season);
  const { pendingEnrollToMealPlan } = usePendingEnrollmentToMealPlanOnApp();
  // The description may be missing, in which case the link is made without a social text.
  const { shareLink, isLoadingShortLink } = useShareLink('mealPlan', {
    mealPlanId: id,
    mealPlanName: title.localized,
    socialDescription: description?.localized,
    socialImage: mainImage.url,
  });

  // Downloading also calls `pendingEnrollToMealPlan`. None of the three calls is awaited, so
  // neither the enrolment nor the analytics delays the opening of the file.
  function download(url: string) {
    void pendingEnrollToMealPlan(mealPlan);
    void analytics.logPressOnDownloadMealPlan();
    void checkAndOpenUrl(url);
  }

  // The handler is passed just when there is an address to open. The arrow function keeps the
  // checked `downloadUrl`, so `download` receives a string. The column is left out when it would
  // be empty, because its top margin would show even without content.
  return (
    <PresentationBlock
      presentation={{ id, description, enrolledUserCount }}
      hasAdditionalPresentationInfo={hasFacts}
      shareLink={shareLink}
      isLoadingShortLink={isLoadingShortLink}
      onPressDownload={downloadUrl ? () => download(downloadUrl) : undefined}
      hideSeparator
    >
      {(hasFacts || file) && (
        <Column>
          {hasFacts && <MealPlanPresentationContent mealPlan={mealPlan} />}
          {file && <ComplementaryDownloadableFileAsset complementaryContent={file} origin="meal-plan-infos" />}
        </Column>
      )}
    </PresentationBlock>
  );
}

function MealPlanPresentationContent({ mealPlan: { objective, duration, season } }: { mealPlan: MealPlan }) {
  const { i18n } = useLingui();
  // Facts without a value are dropped before drawing, so the index below counts the visible ones.
  // With a duration and a season but no objective, the duration gets index 0.
  const facts = [
    { title: i18n._('Objective:'), value: objective },
    { title: i18n._('Duration:'), value: duration },
    { title: i18n._('Season:'), value: season },
  ].filter(({ value }) => value);
  // A line goes before each fact except the first, so three facts have two lines and a single one
  // has none. The filter doesn't narrow the type of `value`, hence the `?.` on a value that is
  // there.
  return (
    <Information>
      <Title accessibilityRole="header">{i18n._('Information')}</Title>
      <Box>
        {facts.map(({ title, value }, index) => (
          <Fragment key={title}>
            {index > 0 && <Line />}
            <Fact>
              <FactTitle>{title}</FactTitle>
              <FactValue>{value?.localized}</FactValue>
            </Fact>
          </Fragment>
        ))}
      </Box>
    </Information>
  );
}

/**
 * Tablets get the smaller margin, `x2` instead of `x6`.
 */
const Column = styled.View`
  gap: ${({ theme }) => theme.margins.x6}px;
  margin-top: ${({ theme }) => theme.margins[device.isTablet ? 'x2' : 'x6']}px;
`;

const Information = styled.View`
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const Title = styled(AppText)`
  ${({ theme }) => theme.fonts.title_L.css}
`;

const Box = styled.View`
  padding: 0 ${({ theme }) => theme.margins.x4}px;
  border: 1.5px solid ${({ theme }) => theme.colors.background.separatorOverPage};
  border-radius: ${({ theme }) => theme.borderRadius.medium}px;
`;

const Line = styled.View`
  height: 1px;
  background-color: ${({ theme }) => theme.colors.background.separatorOverPage};
`;

const Fact = styled.View`
  flex-direction: row;
  justify-content: space-between;
  gap: ${({ theme }) => theme.margins.x4}px;
  padding: ${({ theme }) => theme.margins.x4}px 0;
`;

const FactTitle = styled(AppText)`
  ${({ theme }) => theme.fonts.title_S.css}
`;

/**
 * Takes the rest of the row and aligns to the right, so that a long value wraps beside its title
 * instead of pushing it away.
 */
const FactValue = styled(AppText)`
  flex: 1;
  text-align: right;
`;
