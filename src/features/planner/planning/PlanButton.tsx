/*
 * Offers two buttons that open the same dialog for choosing days and differ in what follows a
 * successful plan. PlanButton runs the caller's callback and then shows a toast that leads to the
 * planner, while PlanAndGoBackButton lets the dialog close the page. Each holds the open state of
 * its own dialog and passes the content on to it.
 */
import { useLingui } from '@lingui/react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { ActionIconButtonWithLabel } from '~/app/atoms/ActionList/ActionIconButtonWithLabel';
import { ACTION_LIST_ICON_SIZE } from '~/app/atoms/ActionList/actionButtonWidth';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { CalendarIcon } from '~/app/atoms/icons/contentIcons';
import { useModal } from '~/app/atoms/Modal/useModal';
import { toast } from '~/core/errors/toast';
import { i18n } from '~/core/translations/i18n';
import { navigate } from '~/navigation/navigate';
import { AddEventModal, type AddEventModalProps } from './AddEventModal';

/**
 * The omitted props are set by the buttons themselves, so a caller can't override them.
 */
type PlanButtonProps = Omit<AddEventModalProps, 'isOpened' | 'closeModal' | 'onEventsPlanned' | 'closesPage'> & {
  style?: StyleProp<ViewStyle>;
};

/** Plans a content, from the row of actions on its page or card. */
export function PlanButton({
  onConfirmPlan,
  style,
  ...event
}: PlanButtonProps & { onConfirmPlan?: () => void | Promise<void> }) {
  // Hides the imported i18n inside the component: the hook's one redraws the label when the
  // language changes.
  const { i18n } = useLingui();
  const { overPage } = useTheme().colors.text;
  const { isModalVisible, showModal, hideModal } = useModal();

  // The dialog awaits this before closing, so a slow callback keeps it open and delays the toast.
  // If the callback rejects, no toast is shown.
  async function confirm() {
    await onConfirmPlan?.();
    showAddSuccessToast();
  }

  return (
    <>
      <ActionIconButtonWithLabel
        label={i18n._('Plan')}
        variant="secondary"
        textColor={overPage}
        onPress={showModal}
        style={style}
      >
        {({ color }) => <CalendarIcon size={ACTION_LIST_ICON_SIZE} color={color} />}
      </ActionIconButtonWithLabel>
      <AddEventModal {...event} isOpened={isModalVisible} closeModal={hideModal} onEventsPlanned={confirm} />
    </>
  );
}

/** The same on the pages that the planner opens to add something: it then returns there. */
export function PlanAndGoBackButton({ style, ...event }: PlanButtonProps) {
  const { i18n } = useLingui();
  const { isModalVisible, showModal, hideModal } = useModal();
  return (
    <>
      <AppButton title={i18n._('Plan')} onPress={showModal} style={style} />
      <AddEventModal {...event} isOpened={isModalVisible} closeModal={hideModal} closesPage />
    </>
  );
}

/**
 * Runs outside rendering, where hooks can't be used, hence the imported i18n and navigate.
 */
export function showAddSuccessToast() {
  toast.showSuccess(i18n._('Planning done'), {
    shouldForceDisplayOnMainView: true,
    action: { text: i18n._('See'), onPress: () => navigate('Planner') },
  });
}
