import type { ComponentType } from 'react';
import type { IconProps } from '~/app/atoms/icons/createIcon';
import { ActivityKind } from '~/core/schemaEnums';
import { i18n } from '~/core/translations/i18n';
import {
  ActivityKindCyclingIcon,
  ActivityKindDancingIcon,
  ActivityKindGymIcon,
  ActivityKindOtherIcon,
  ActivityKindQrnIcon,
  ActivityKindRunningIcon,
  ActivityKindSwimmingIcon,
  ActivityKindWalkingIcon,
} from './activityKindIcons';
import type { ActiveTimeForPeriod } from './documents';

type KindLook = { kind: ActivityKind; getLabel: () => string; color: string; Icon: ComponentType<IconProps> };

/** In the order in which they are shown. */
const kinds: KindLook[] = [
  { kind: ActivityKind.Qrn, getLabel: () => i18n._('QRN'), color: '#FFAF82', Icon: ActivityKindQrnIcon },
  { kind: ActivityKind.Walking, getLabel: () => i18n._('Walking'), color: '#BAB4D4', Icon: ActivityKindWalkingIcon },
  { kind: ActivityKind.Running, getLabel: () => i18n._('Running'), color: '#A1D6D6', Icon: ActivityKindRunningIcon },
  { kind: ActivityKind.Gym, getLabel: () => i18n._('Gym'), color: '#C0A687', Icon: ActivityKindGymIcon },
  { kind: ActivityKind.Cycling, getLabel: () => i18n._('Cycling'), color: '#EB9E9E', Icon: ActivityKindCyclingIcon },
  { kind: ActivityKind.Swimming, getLabel: () => i18n._('Swimming'), color: '#8DAFCE', Icon: ActivityKindSwimmingIcon },
  { kind: ActivityKind.Dancing, getLabel: () => i18n._('Dancing'), color: '#9CBCA7', Icon: ActivityKindDancingIcon },
  { kind: ActivityKind.Other, getLabel: () => i18n._('Other'), color: '#939393', Icon: ActivityKindOtherIcon },
];

/** Of a kind that this version of the app doesn't know. */
export const ACTIVITY_KIND_DEFAULT_COLOR = '#939393';

export const sortedActivityKind = kinds.map(({ kind }) => kind);

const findLook = (kind: ActivityKind) => kinds.find(look => look.kind === kind);

export const getActivityKindColor = (kind: ActivityKind) => findLook(kind)?.color ?? ACTIVITY_KIND_DEFAULT_COLOR;

export const getActivityKindLabel = (kind: ActivityKind) => findLook(kind)?.getLabel();

export function getActivityKindIcon(kind: ActivityKind, color: string) {
  const Icon = findLook(kind)?.Icon;
  return Icon && <Icon color={color} size={20} />;
}

/** Unknown kinds come last. */
export function compareActivityKinds(one: ActivityKind, other: ActivityKind) {
  const placeOf = (kind: ActivityKind) => sortedActivityKind.indexOf(kind) + 1 || kinds.length + 1;
  return placeOf(one) - placeOf(other);
}

export type ActivityKindTotal = { kind: ActivityKind; totalActiveTime: number };

/** The seconds of each kind over all the periods, in the order of the kinds. */
export function getTotalActivityList(periods: Partial<ActiveTimeForPeriod>[]): ActivityKindTotal[] {
  const totals = new Map<ActivityKind, number>();
  for (const { kind, activeTimeInSeconds } of periods.flatMap(
    period => period.activeTimeInSecondsForPeriodByKind ?? [],
  ))
    totals.set(kind, (totals.get(kind) ?? 0) + activeTimeInSeconds);

  return [...totals]
    .map(([kind, totalActiveTime]) => ({ kind, totalActiveTime }))
    .sort((one, other) => compareActivityKinds(one.kind, other.kind));
}
