import { useLingui } from '@lingui/react';
import { type ReactNode, useState } from 'react';
import styled, { useTheme } from 'styled-components/native';
import { AppPressable } from '~/app/atoms/AppPressable/AppPressable';
import { AppText } from '~/app/atoms/AppText/AppText';
import { Card } from '~/app/atoms/Card/Card';
import { HTMLText } from '~/app/atoms/HTMLText/HTMLText';
import { getIconButtonSizePixels } from '~/app/atoms/IconButton/iconButtonSizes';
import { DoneIcon } from '~/app/atoms/icons/DoneIconAdapter';
import { getShadowStyle } from '~/app/atoms/shadow/getShadowStyle';
import type { AppRecipe } from '~/features/recipes/documents';
import { useThirdPartyAppInstallCheckContext } from '~/features/sharing/achievement/instagram';
import { useShareBottomSheetContext } from '~/features/sharing/achievement/ShareBottomSheetContext';
import { ShareInstagramButton } from '~/features/sharing/achievement/ShareInstagramButton';
import { StepByStepLauncher } from './StepByStepLauncher';
import { ToBePublished } from './ToBePublished';

/** How the recipe is made. Its steps can be ticked while the page is open. */
export function InstructionTab({ recipe }: { recipe: AppRecipe }) {
  const { instructionSteps } = recipe;
  const [checkedSteps, setCheckedSteps] = useState<{ [stepId: string]: boolean | undefined }>({});
  const hasSeveralSteps = instructionSteps.length >= 2;
  if (!instructionSteps.length) return <ToBePublished recipe={recipe} />;
  return (
    <Column>
      {hasSeveralSteps && <StepByStepLauncher recipe={recipe} />}
      {instructionSteps.map(step => (
        <InstructionStep
          key={step.id}
          instructionsStep={step}
          isChecked={!!checkedSteps[step.id]}
          onPress={
            hasSeveralSteps
              ? () => setCheckedSteps(checked => ({ ...checked, [step.id]: !checked[step.id] }))
              : undefined
          }
        />
      ))}
      <PhotoInvitation />
    </Column>
  );
}

type InstructionStepProps = {
  instructionsStep: AppRecipe['instructionSteps'][number];
  isChecked: boolean;
  /** Without it the step can't be ticked. */
  onPress?: () => void;
};

function InstructionStep({ instructionsStep: { title, description }, isChecked, onPress }: InstructionStepProps) {
  if (!title?.localized && !description?.localized) return null;
  const texts = (
    <Texts>
      {!!title?.localized && <StepTitle>{title.localized}</StepTitle>}
      {!!description?.localized && <HTMLText>{description.localized}</HTMLText>}
    </Texts>
  );
  if (!onPress) return <Row>{texts}</Row>;
  return (
    <Row as={AppPressable} accessibilityRole="checkbox" aria-checked={isChecked} activeOpacity={0.6} onPress={onPress}>
      <Tick isChecked={isChecked} />
      {texts}
    </Row>
  );
}

/** Looks like a button, but belongs to the row. */
function Tick({ isChecked }: { isChecked: boolean }) {
  const { colors } = useTheme();
  return (
    <TickBox>
      <DoneIcon
        isDone={isChecked}
        size={getIconButtonSizePixels('medium').icon}
        notDoneColor={colors.text.components.IconButtonSecondary}
        doneFillColor={colors.text.success}
      />
    </TickBox>
  );
}

function PhotoInvitation(): ReactNode {
  const { i18n } = useLingui();
  const { isInstagramAppInstalled, isInstagramAppCheckLoading } = useThirdPartyAppInstallCheckContext();
  const { showShareBottomSheet } = useShareBottomSheetContext();
  if (isInstagramAppCheckLoading || !isInstagramAppInstalled) return null;
  return (
    <Invitation>
      <InvitationText>{i18n._('Make your zestmate drool and share a photo of your dish')}</InvitationText>
      <ShareInstagramButton shareType="recipe" onPress={showShareBottomSheet} />
    </Invitation>
  );
}

const Column = styled.View`
  gap: ${({ theme }) => theme.margins.x6}px;
  padding: ${({ theme }) => theme.margins.x4}px;
`;

const Row = styled.View`
  flex-direction: row;
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const TickBox = styled.View`
  align-items: center;
  justify-content: center;
  width: ${getIconButtonSizePixels('medium').total}px;
  height: ${getIconButtonSizePixels('medium').total}px;
  border-radius: ${({ theme }) => theme.borderRadius.small}px;
  background-color: ${({ theme }) => theme.colors.background.components.IconButtonSecondary};
  ${({ theme }) => getShadowStyle('default', theme)}
`;

const Texts = styled.View`
  flex: 1;
  gap: ${({ theme }) => theme.margins.x1}px;
`;

const StepTitle = styled(AppText)`
  ${({ theme }) => theme.fonts.title_M.css}
`;

const Invitation = styled(Card)`
  gap: ${({ theme }) => theme.margins.x4}px;
`;

const InvitationText = styled(AppText)`
  color: ${({ theme }) => theme.colors.text.card};
  text-align: center;
`;
