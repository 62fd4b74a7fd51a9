import { useLingui } from '@lingui/react';
import type { ComponentType } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { BottomSheet } from '~/app/atoms/BottomSheet/BottomSheet';
import { CalendarIcon } from '~/app/atoms/icons/contentIcons';
import type { IconProps } from '~/app/atoms/icons/createIcon';
import { CrossIcon, ShareIcon } from '~/app/atoms/icons/interfaceIcons';
import { ExitIcon } from '~/app/atoms/icons/programIcons';
import { Loader } from '~/app/atoms/Loader/Loader';
import { useModal } from '~/app/atoms/Modal/useModal';
import { ProgramEnrollmentStatus } from '~/core/schemaEnums';
import { AddEventModal } from '~/features/planner/planning/AddEventModal';
import { showAddSuccessToast } from '~/features/planner/planning/PlanButton';
import type { Program } from '~/features/programs/documents';
import type { EnrollToProgram } from '~/features/programs/enrollment/useEnrollToProgramOnApp';
import { useShareLink } from '~/features/sharing/useShareLink';

const ICON_SIZE = 24;

type OptionsBottomSheetProps = {
  program: Program;
  isOpened: boolean;
  close: () => void;
  enrollToProgram: EnrollToProgram;
  showUnenrollModal: () => void;
};

/** What else can be done with a program: plan it, share it, leave it. */
export function OptionsBottomSheet({
  program,
  isOpened,
  close,
  enrollToProgram,
  showUnenrollModal,
}: OptionsBottomSheetProps) {
  const { i18n } = useLingui();
  const { card } = useTheme().colors.text;
  const planning = useModal();
  const { shareLink, isLoadingShortLink } = useShareLink('program', {
    programId: program.id,
    programName: program.title.localized,
    socialDescription: program.description?.localized,
    socialImage: program.image?.url,
  });

  function confirmPlan() {
    void enrollToProgram('plan', ProgramEnrollmentStatus.Pending);
    showAddSuccessToast();
    close();
  }

  return (
    <>
      <BottomSheet animated isOpened={isOpened} onPressBackdrop={close}>
        <CloseButton accessibilityLabel={i18n._('Close')} hitSlop={12} onPress={close}>
          <CrossIcon size={20} color={card} />
        </CloseButton>
        <Option
          Icon={CalendarIcon}
          label={i18n._('Plan the program')}
          onPress={planning.showModal}
          disabled={isLoadingShortLink}
        />
        {shareLink && (
          <Option
            Icon={ShareIcon}
            label={i18n._('Share the program')}
            onPress={() => void shareLink()}
            disabled={isLoadingShortLink}
            isLoading={isLoadingShortLink}
          />
        )}
        {program.myEnrollmentStatus === ProgramEnrollmentStatus.Confirmed && (
          <Option
            Icon={ExitIcon}
            label={i18n._('Unsubscribe from the program')}
            onPress={showUnenrollModal}
            disabled={isLoadingShortLink}
          />
        )}
      </BottomSheet>
      <AddEventModal
        type="PlannerProgramEvent"
        contentId={program.content.id}
        isOpened={planning.isModalVisible}
        closeModal={planning.hideModal}
        onEventsPlanned={confirmPlan}
      />
    </>
  );
}

type OptionProps = {
  Icon: ComponentType<IconProps>;
  label: string;
  onPress: () => void;
  disabled: boolean;
  isLoading?: boolean;
};

function Option({ Icon, label, onPress, disabled, isLoading = false }: OptionProps) {
  const { card } = useTheme().colors.text;
  return (
    <Row accessibilityLabel={label} aria-busy={isLoading} disabled={disabled} onPress={onPress}>
      <IconBox>{isLoading ? <Loader color={card} /> : <Icon size={ICON_SIZE} color={card} />}</IconBox>
      <Label>{label}</Label>
    </Row>
  );
}

const CloseButton = styled(AppPressable)`
  align-self: flex-end;
`;

const Row = styled(AppPressable)`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x4}px;
  min-height: ${({ theme }) => theme.margins.x12}px;
`;

const IconBox = styled.View`
  align-items: center;
  justify-content: center;
  width: ${ICON_SIZE}px;
  height: ${ICON_SIZE}px;
`;

const Label = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  flex: 1;
  color: ${({ theme }) => theme.colors.text.card};
`;
