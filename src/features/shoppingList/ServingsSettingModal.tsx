/*
 * Lets the user set a number of servings and submits it with a button. The content is separate
 * from its dialog, so it can be used in a window that belongs to another component. The number
 * lives in useServingsSetting until the button hands it to onModalSubmit.
 */
import styled from 'styled-components/native';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { AppText } from '~/app/atoms/AppText/AppText';
import { ModalWithTitle } from '~/app/atoms/ModalWithTitle/ModalWithTitle';
import type { RecipeServingType } from '~/core/schemaEnums';
import { CompactServingsSettings } from '~/features/recipes/ServingsSettings';
import { useServingsSetting } from '~/features/recipes/useServingsSetting';

type ServingsSettingProps = {
  subtitle?: string;
  defaultServings: number;
  /** The number can't be changed before it is known. */
  servingType?: RecipeServingType;
  /**
   * Only changes the look of the button here. What disables it is a missing servingType, even when
   * nothing is loading.
   */
  isLoading?: boolean;
  /** The caller then closes the dialog. */
  onModalSubmit: (servings: number) => void;
  submitLabel: string;
};

/**
 * Only the wrapper knows about the title, the opening and the closing. The rest is passed on to
 * the content unchanged.
 */
type ServingsSettingModalProps = ServingsSettingProps & { title: string; opened: boolean; onModalClose: () => void };

/** Asks for a number of servings, at each opening from the default. */
export const ServingsSettingModal = ({ title, opened, onModalClose, ...setting }: ServingsSettingModalProps) => (
  <ModalWithTitle title={title} visible={opened} onRequestClose={onModalClose}>
    <ServingsSetting {...setting} />
  </ModalWithTitle>
);

/** For a dialog that goes on with another question. */
export function ServingsSetting({
  subtitle,
  defaultServings,
  servingType,
  isLoading = false,
  onModalSubmit,
  submitLabel,
}: ServingsSettingProps) {
  // The reset is taken out so that it isn't spread into the settings control. The servingsNumber
  // left in the object is both the one shown and the one submitted.
  const { resetServingsNumber, ...setting } = useServingsSetting(defaultServings);
  return (
    <Content>
      {subtitle && <Subtitle>{subtitle}</Subtitle>}
      {servingType && <CompactServingsSettings {...setting} />}
      <AppButton
        title={submitLabel}
        loading={isLoading}
        disabled={!servingType}
        onPress={() => onModalSubmit(setting.servingsNumber)}
      />
    </Content>
  );
}

const Content = styled.View`
  width: 100%;
  gap: ${({ theme }) => theme.margins.x6}px;
`;

const Subtitle = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.modal};
`;
