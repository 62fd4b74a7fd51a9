import { useLingui } from '@lingui/react';
import { useTheme } from 'styled-components/native';
import { analytics } from '~/analytics/analytics';
import { useLogVisit } from '~/analytics/useLogVisit';
import { FailedPage } from '~/app/atoms/ErrorPage/FailedPage';
import { FormReasonsModal } from '~/app/atoms/FormReasonsModal/FormReasonsModal';
import { useAnimatedScroll } from '~/app/atoms/HeaderAnimation/useAnimatedScroll';
import { useHeaderAnimation } from '~/app/atoms/HeaderAnimation/useHeaderAnimation';
import { HeaderLeftButtons } from '~/app/atoms/HeaderLeftButtons/HeaderLeftButtons';
import { HourglassLoader } from '~/app/atoms/HourglassLoader/HourglassLoader';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import { OptionsIcon } from '~/app/atoms/icons/programIcons';
import { useModal } from '~/app/atoms/Modal/useModal';
import { PageWithHeader } from '~/app/atoms/PageWithHeader/PageWithHeader';
import { readPageContext } from '~/features/catalogue/lists/readPageContext';
import { useEnrollToProgramOnApp } from '~/features/programs/enrollment/useEnrollToProgramOnApp';
import { useProgram } from '~/features/programs/useProgram';
import { getPreviousScreenName } from '~/navigation/navigationState';
import type { ScreenProps } from '~/navigation/routes';
import { OptionsBottomSheet } from './OptionsBottomSheet';
import { ProgramContent } from './ProgramContent';
import { useUnenrollModal } from './useUnenrollModal';

/** A program: what it is about, its sessions, and the one button that takes the user on. */
export function ProgramPage({ route: { params }, navigation }: ScreenProps<'Program'>) {
  const { i18n } = useLingui();
  const { pageContext } = readPageContext(params.pageContext);
  const { program, category, refetch, loading, hasFailed } = useProgram({
    programId: params.id,
    categoryId: params.categoryId,
  });
  const { onScroll, scrollAnimatedValue } = useAnimatedScroll();
  const headerAnimation = useHeaderAnimation({
    isHeaderScrollAnimated: true,
    isHeaderAnimatedBanner: true,
    scrollAnimatedValue,
  });

  const names = { categoryName: category?.displayName.localized, programName: program?.title.localized ?? '' };
  useLogVisit({
    logVisit: () => analytics.logProgramVisit({ ...names, fromPage: getPreviousScreenName(navigation.getState()) }),
    logLeave: ({ timeSpentOnPage }) => analytics.logProgramLeave({ ...names, timeSpentOnPage }),
    subject: names.programName,
  });

  const { enrollToProgram, unenrollFromProgram } = useEnrollToProgramOnApp({
    programId: program?.id,
    myEnrollmentStatus: program?.myEnrollmentStatus,
    programTitle: program?.title,
  });
  const unenrollModal = useUnenrollModal(unenrollFromProgram, program?.id);
  const options = useModal();

  function toggleOptions() {
    if (!options.isModalVisible) void analytics.logShowProgramOptionsBottomSheet();
    options.toggleModal();
  }

  if (hasFailed) {
    return <FailedPage navigationTabRef={pageContext} refetch={refetch} isRefetching={loading} />;
  }
  return (
    <PageWithHeader
      navigationTabRef={pageContext}
      headerAnimation={headerAnimation}
      headerLeftNode={<HeaderLeftButtons />}
      headerRightNode={
        program && (
          <IconButton variant="secondary" accessibilityLabel={i18n._('Options')} onPress={toggleOptions}>
            {icon => <OptionsIcon {...icon} />}
          </IconButton>
        )
      }
      customTitle={i18n._('Program')}
      withHeaderBottomShadow
      shouldMeasureHeaderLayout
      loading={!program}
    >
      {program && (
        <>
          <ProgramContent
            program={program}
            refetch={refetch}
            categoryId={params.categoryId}
            autoEnroll={params.autoEnroll}
            focusOn={params.focusOn}
            onScroll={onScroll}
            enrollToProgram={enrollToProgram}
            showUnenrollModal={unenrollModal.show}
          />
          <OptionsBottomSheet
            program={program}
            isOpened={options.isModalVisible}
            close={options.hideModal}
            enrollToProgram={enrollToProgram}
            showUnenrollModal={unenrollModal.show}
          />
          <UnenrollModal {...unenrollModal} />
        </>
      )}
    </PageWithHeader>
  );
}

function UnenrollModal({
  isVisible,
  hide,
  confirm,
  reasons,
  isSimulatingComputation,
}: ReturnType<typeof useUnenrollModal>) {
  const { i18n } = useLingui();
  const { modal } = useTheme().colors.text;
  return (
    <FormReasonsModal
      testId="UNSUBSCRIBE"
      title={i18n._('Why do you want to stop ?')}
      confirmLabel={i18n._('Unenroll')}
      reasons={reasons}
      isVisible={isVisible}
      confirmAction={confirm}
      cancelAction={hide}
      hideButtons={isSimulatingComputation}
    >
      {isSimulatingComputation && (
        <HourglassLoader
          height={100}
          color={modal}
          description={i18n._("We're looking for the best programs to help you achieve your goals")}
        />
      )}
    </FormReasonsModal>
  );
}
