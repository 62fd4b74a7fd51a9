import { useLingui } from '@lingui/react';
import { type ComponentProps, useEffect, useEffectEvent, useRef, useState } from 'react';
import type Animated from 'react-native-reanimated';
import styled from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { BANNER_ILLUSTRATION_VERTICAL_OVERFLOW_PX } from '~/app/atoms/Banner/Banner';
import { ButtonTabList } from '~/app/atoms/ButtonTabList/ButtonTabList';
import { RefreshView } from '~/app/atoms/RefreshView/RefreshView';
import { ProgramEnrollmentStatus } from '~/core/schemaEnums';
import type { Program } from '~/features/programs/documents';
import type { EnrollToProgram } from '~/features/programs/enrollment/useEnrollToProgramOnApp';
import { ProgramContextProvider } from '~/features/programs/ProgramContext';
import { getProgramProgression } from '~/features/programs/programProgression';
import { AboutTab } from './AboutTab';
import { ProgramBanner } from './ProgramBanner';
import { ProgramCTABottomSheet } from './ProgramCTABottomSheet';
import { ProgramTab } from './ProgramTab';

/** By then the page has slid in, and its parts have their heights. */
const SCREEN_TRANSITION_IN_MS = 500;

export type ProgramTabKey = 'ABOUT' | 'PROGRAM';

type ProgramContentProps = {
  program: Program;
  refetch: () => Promise<unknown>;
  categoryId?: string;
  /** "true" joins the program at once. */
  autoEnroll?: string;
  focusOn?: 'bottom';
  onScroll: ComponentProps<typeof RefreshView>['onScroll'];
  enrollToProgram: EnrollToProgram;
  showUnenrollModal: () => void;
};

export function ProgramContent({
  program,
  refetch,
  categoryId,
  autoEnroll,
  focusOn,
  onScroll,
  enrollToProgram,
  showUnenrollModal,
}: ProgramContentProps) {
  const { i18n } = useLingui();
  const scrollViewRef = useRef<Animated.ScrollView>(null);
  const { expectedRegularSessionCount, myProgress } = program;
  const isUserEnrolled = program.myEnrollmentStatus === ProgramEnrollmentStatus.Confirmed;
  const [currentTab, setCurrentTab] = useState<ProgramTabKey>(isUserEnrolled ? 'PROGRAM' : 'ABOUT');
  const progression = getProgramProgression(expectedRegularSessionCount, isUserEnrolled, myProgress);

  // What the link that opened the page asks for, once.
  const followLink = useEffectEvent(() => {
    if (autoEnroll === 'true') void enrollToProgram('deeplink', ProgramEnrollmentStatus.Confirmed);
    if (focusOn !== 'bottom') return undefined;
    const timer = setTimeout(() => scrollViewRef.current?.scrollToEnd(), SCREEN_TRANSITION_IN_MS);
    return () => clearTimeout(timer);
  });
  useEffect(() => followLink(), []);

  const programName = program.title.localized;
  useEffect(() => {
    void analytics.logProgramTab({ programName, tab: currentTab });
  }, [programName, currentTab]);

  return (
    <ProgramContextProvider program={program}>
      <RefreshView
        refetch={refetch}
        hasError={false}
        keyboardShouldPersistTaps="handled"
        onScroll={onScroll}
        scrollViewRef={scrollViewRef}
        stickyFooter={
          <ProgramCTABottomSheet
            program={program}
            refetch={refetch}
            progression={progression}
            categoryId={categoryId}
            enrollToProgram={enrollToProgram}
            showSessions={({ atEnd }) => {
              setCurrentTab('PROGRAM');
              if (atEnd) scrollViewRef.current?.scrollToEnd();
              else scrollViewRef.current?.scrollTo({ y: 0 });
            }}
          />
        }
      >
        <ProgramBanner
          program={program}
          thumbnailUrl={program.image?.appDetailUrl || program.image?.url}
          progressionPercentage={progression.progressionPercentage}
          showsProgress={isUserEnrolled && currentTab === 'PROGRAM'}
        />
        <Sheet>
          <Tabs
            tabList={[
              { key: 'ABOUT', title: i18n._('About') },
              { key: 'PROGRAM', title: i18n._('The sessions') },
            ]}
            selectedTabKey={currentTab}
            onChange={setCurrentTab}
          />
          {currentTab === 'ABOUT' ? (
            <AboutTab program={program} />
          ) : (
            <ProgramTab
              program={program}
              categoryId={categoryId}
              progression={progression}
              showUnenrollModal={showUnenrollModal}
            />
          )}
        </Sheet>
      </RefreshView>
    </ProgramContextProvider>
  );
}

/** Lies over the banner's lower edge. */
const Sheet = styled.View`
  gap: ${({ theme }) => theme.margins.x6}px;
  margin-top: -${BANNER_ILLUSTRATION_VERTICAL_OVERFLOW_PX}px;
  padding: ${({ theme }) => theme.margins.x6}px 0;
  border-top-left-radius: ${BANNER_ILLUSTRATION_VERTICAL_OVERFLOW_PX}px;
  border-top-right-radius: ${BANNER_ILLUSTRATION_VERTICAL_OVERFLOW_PX}px;
  background-color: ${({ theme }) => theme.colors.background.page};
`;

const Tabs = styled(ButtonTabList<ProgramTabKey>)`
  margin: 0 ${({ theme }) => theme.margins.x4}px;
`;
