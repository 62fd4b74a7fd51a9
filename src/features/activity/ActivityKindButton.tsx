import { useCallback } from 'react';
import { AppButton } from '~/app/atoms/AppButton/AppButton';
import { GearIcon } from '~/app/atoms/icons/interfaceIcons';
import type { ActivityKind } from '~/core/schemaEnums';
import { getActivityKindColor, getActivityKindIcon } from './activityKinds';

type ActivityKindButtonProps = {
  activityKind: ActivityKind;
  selectedActivityKind: ActivityKind | null;
  /** The kind's name or its total time. */
  label?: string;
  onPressActivityKind: (kind: ActivityKind) => void;
  accessibilityLabel?: string;
};

/** Its colour stands for the kind in every diagram. */
export function ActivityKindButton({
  activityKind,
  selectedActivityKind,
  label = activityKind,
  onPressActivityKind,
  accessibilityLabel,
}: ActivityKindButtonProps) {
  const isSelected = selectedActivityKind === activityKind;
  const kindColor = getActivityKindColor(activityKind);

  const KindIcon = useCallback(
    ({ color }: { color: string }) =>
      getActivityKindIcon(activityKind, isSelected ? color : kindColor) ?? <GearIcon size={16} color={color} />,
    [activityKind, isSelected, kindColor],
  );

  return (
    <AppButton
      title={label}
      accessibilityLabel={accessibilityLabel ?? label}
      aria-pressed={isSelected}
      buttonSize="SMALL"
      isSelectable
      // Dark on the kind's pale colour, in every theme.
      variant={isSelected ? 'overMedia' : 'tertiary'}
      outline={!isSelected}
      LeftComponent={KindIcon}
      style={isSelected && { backgroundColor: kindColor }}
      onPress={() => onPressActivityKind(activityKind)}
    />
  );
}
