/*
 * Draws the controls that change the number of servings, in a labelled form for cards and a
 * compact one for dialogs. Both are controlled: they hold no count, but show the one given and
 * report presses through the callbacks. They share one stepper, which places whatever it is given
 * between the minus and plus buttons.
 */
import type { ReactNode } from 'react';
import styled from 'styled-components/native';
import { AppText } from '~/app/atoms/AppText/AppText';
import { IconButton } from '~/app/atoms/IconButton/IconButton';
import type { IconButtonSize } from '~/app/atoms/IconButton/iconButtonSizes';
import { PlusIcon } from '~/app/atoms/icons/interfaceIcons';
import { MinusIcon } from '~/app/atoms/icons/kitchenIcons';
import type { RecipeServingType } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import { capitalize } from '~/core/utils/text';
import { getServingTypeLabel } from './quantities';

type ServingsSettingsProps = {
  servingsNumber: number;
  onIncrease: () => void;
  onDecrease: () => void;
  /**
   * The limits are decided by the caller; here a false flag only disables the matching button.
   */
  isIncreaseButtonEnabled: boolean;
  isDecreaseButtonEnabled: boolean;
};

/** "For: 4 Persons" on a card, with the buttons that change it. */
export function DetailedServingsSettings({
  servingType,
  ...settings
}: ServingsSettingsProps & { servingType: RecipeServingType }) {
  // Read without being taken out of `settings`, because the stepper's props, which get the whole
  // object, require it too.
  const { servingsNumber } = settings;
  // The serving type's label depends on the number, so that it can agree with it. When there is
  // none, 4 servings give "4 " and the trim leaves "4".
  return (
    <Row>
      <Label>{i18n._('For:')}</Label>
      <Label>{`${servingsNumber} ${capitalize(getServingTypeLabel(servingsNumber, servingType) ?? '')}`.trim()}</Label>
      <Gap />
      <Stepper {...settings} size="medium" />
    </Row>
  );
}

/** The number alone, in a dialog. */
export const CompactServingsSettings = (settings: ServingsSettingsProps) => (
  <Stepper {...settings} size="big">
    <Count>{settings.servingsNumber}</Count>
  </Stepper>
);

/**
 * The compact form passes the number as children; the detailed one passes none, so its two buttons
 * stand side by side. Both buttons hold only an icon, so their labels are what a screen reader has
 * to go by.
 */
function Stepper({
  onIncrease,
  onDecrease,
  isIncreaseButtonEnabled,
  isDecreaseButtonEnabled,
  size,
  children,
}: ServingsSettingsProps & { size: IconButtonSize; children?: ReactNode }) {
  return (
    <Buttons>
      <IconButton
        accessibilityLabel={i18n._('Fewer servings')}
        size={size}
        variant="secondary"
        disabled={!isDecreaseButtonEnabled}
        onPress={onDecrease}
      >
        {icon => <MinusIcon {...icon} />}
      </IconButton>
      {children}
      <IconButton
        accessibilityLabel={i18n._('More servings')}
        size={size}
        variant="secondary"
        disabled={!isIncreaseButtonEnabled}
        onPress={onIncrease}
      >
        {icon => <PlusIcon {...icon} />}
      </IconButton>
    </Buttons>
  );
}

const Row = styled.View`
  flex-direction: row;
  align-items: center;
  gap: ${({ theme }) => theme.margins.x1}px;
`;

const Label = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
  color: ${({ theme }) => theme.colors.text.card};
`;

/**
 * Takes up the width that is left, which pushes the buttons to the far end of the row.
 */
const Gap = styled.View`
  flex: 1;
`;

const Buttons = styled.View`
  flex-direction: row;
  align-items: center;
  justify-content: center;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

/** As wide for 1 as for 99, so that the buttons stay under the finger. */
const Count = styled(AppText)`
  ${({ theme }) => theme.fonts.title_XXL.css}
  min-width: 32px;
  color: ${({ theme }) => theme.colors.text.modal};
  text-align: center;
`;
